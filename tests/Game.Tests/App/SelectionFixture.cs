using System.Diagnostics;
using Yearlight.App.Kit;
using Yearlight.App.Order;
using Yearlight.App.Selection;
using Yearlight.App.Startup;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fixtures;
using Yearlight.Platform;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;
using Yearlight.Platform.Ui;
using Yearlight.Ui;

namespace Yearlight.App;

/// <summary>The screens between main menu and fight, with some fighters, assists and stages that exist by name only.</summary>
public sealed class SelectionFixture : IDisposable
{
    private readonly EngineFixture _engine = new();

    /// <param name="prepare">Runs before the game's lasting objects are made.</param>
    public SelectionFixture(int fighters = 12, Action<HeadlessGame>? prepare = null)
    {
        GameHost host = _engine.Game.Host;
        prepare?.Invoke(_engine.Game);
        host.Scenes.Register(SceneNames.Selection, static () => new SelectStage());
        host.Scenes.Register(SceneNames.Order, static () => new OrderStage());
        foreach (string other in (string[])[SceneNames.Fight, SceneNames.Menu]) host.Scenes.Register(other, static () => new Nothing());
        LoadPersistentObjects.Execute();
        host.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        GameDialogs.Register(Yearlight.App.Kit.Dialogs.DialogManager.I!);
        GlobalModel model = GlobalModel.I;
        model.fighterModel._fighterParams = [.. Enumerable.Range(0, fighters).Select(static i =>
            new FighterBaseParam { id = $"f{i}", fighterName = $"f{i}", isInSelectList = true, sort = i, rank = i % 5 + 1, seriesType = (SeriesType)(i % 2) })];
        model.fZModel._fighters = [.. Enumerable.Range(0, 3).Select(static i => new FZBaseParam { id = $"a{i}", isInSelectList = true })];
        model.mapModel._maps = [.. Enumerable.Range(0, 2).Select(static i => new MapBaseParam { id = $"s{i}", isInSelectList = true, sort = i })];
        model.gameSettingModel.InitDefault();
        GameRunModel.I.init();
    }

    public string Scene => _engine.Game.Host.Scenes.Active;

    public ScriptedPad Pad => field ??= new ScriptedPad(_engine.Game.Devices.PlugIn(), Frames);

    public FightModeData Fight => GameRunModel.I.fightModeData;

    public static T Find<T>() where T : UiNode => UiHost.I.Canvases.Select(static canvas => canvas.Root.Find<T>()).OfType<T>().First();

    public static List<T> FindAll<T>() where T : UiNode => [.. UiHost.I.Canvases.SelectMany(static canvas => canvas.Root.FindAll<T>())];

    public static List<FighterBaseParam> Fighters(params int[] numbers) => [.. numbers.Select(static i => GlobalModel.I.fighterModel.GetFighterParam($"f{i}"))];

    /// <summary>Opens the selection and waits until it takes keys.</summary>
    public void Open(GameConst.GameMode mode)
    {
        GameRunModel.I.gameMode = mode;
        _engine.Game.Host.Scenes.Load(SceneNames.Selection);
        Wait(0.8);
    }

    public void Wait(double seconds) => Frames((int)(seconds * 60));

    /// <summary>Lets work on other threads go on meanwhile, however long the machine takes for it.</summary>
    public void WaitUntil(Func<bool> isSo)
    {
        var waited = Stopwatch.StartNew();
        while (!isSo() && waited.Elapsed < TimeSpan.FromMinutes(1))
        {
            Frames(1);
            Thread.Sleep(1);
        }
    }

    public void WaitForScene(string name)
    {
        WaitUntil(() => Scene == name);
        Assert.Equal(name, Scene);
    }

    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (Key key in keys)
        {
            _engine.Game.Devices.Press(key);
            Frames(2);
            _engine.Game.Devices.Release(key);
            Frames(2);
        }
    }

    /// <summary>Confirms a fighter, and the panel that asks about him.</summary>
    public void Pick(Key confirm, int times = 1)
    {
        for (int i = 0; i < times; i++) Press(confirm, confirm);
    }

    public void Dispose() => _engine.Dispose();

    private void Frames(int count)
    {
        OwnThread.Take(_engine.Game.Host);
        _engine.Game.RunFrames(count);
    }

    private sealed class Nothing : Scene
    {
        public override void Build(World world) { }
    }
}

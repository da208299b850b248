using System.Diagnostics;
using Yearlight.App.Kit;
using Yearlight.App.Stages;
using Yearlight.App.Startup;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Modes;
using Yearlight.Platform;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Benchmarks.Proof;

/// <summary>The whole game with its real content, without window: it plays one drawn match after the other.</summary>
internal sealed class ProofGame : IDisposable
{
    private const string AfterFight = SceneNames.Selection;

    private readonly SynchronizationContext? _formerContext = SynchronizationContext.Current;
    private readonly LogLevel _formerLog;
    private readonly HeadlessGame _game = new();
    private readonly FightOptions _options;
    private readonly FrameCounter _frames;
    private readonly Random _random;
    private readonly List<string> _errors = [];

    public ProofGame(FightOptions options, FrameCounter frames)
    {
        (_options, _frames, _random) = (options, frames, new Random(options.Seed));
        (_formerLog, Log.Least) = (Log.Least, LogLevel.Error);       // as players run it
        Log.Written += NoteError;
        _game.Host.MainThread.Install();
        _game.Host.Scenes.Register(SceneNames.Fight, IsWatched ? static () => new FightStage() : static () => new UnseenFight());
        _game.Host.Scenes.Register(AfterFight, static () => new Nothing());
        LoadPersistentObjects.Execute();
        if (IsWatched) _game.Host.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        GlobalCtrl.I.onLoadScene += scene => IsOver = scene == AfterFight;
        Finish(QuickFight.LoadData());
        GameSettingCtrl.SetValue("effectLevel", options.Effects);
        FighterAICtrl.Chance = new Random(options.Seed);
    }

    /// <summary>The match that runs, and its number from 1.</summary>
    public MatchPlan? Plan { get; private set; }
    public int Match { get; private set; }

    /// <summary>No match runs; the next step begins one.</summary>
    public bool IsOver { get; private set; } = true;

    /// <summary>Everything that the game has survived, but should not have met.</summary>
    public IReadOnlyList<string> Errors => _errors;

    private bool IsWatched => _options.Display > 0;

    /// <summary>Goes on by one logic frame, or by one display frame when the fight is watched. A match that is over makes place for the next.</summary>
    public RenderStatus Step()
    {
        if (IsOver) BeginMatch(MatchPlan.Draw(_random));
        if (IsWatched)
        {
            _game.RunFrames(1, 1.0 / _options.Display);
            return RenderStatus.RUNNING;
        }
        return GameCtrl.I.renderGame();
    }

    /// <summary>Between two logic frames of a fight that nobody watches: computer opponents think, and scenes change.</summary>
    public void Pause()
    {
        if (!IsWatched && (_options.Ai || IsOver)) _game.RunFrames(1, Clock.FixedDelta);
    }

    public void Dispose()
    {
        _game.Dispose();
        Log.Written -= NoteError;
        Log.Least = _formerLog;
        SynchronizationContext.SetSynchronizationContext(_formerContext);
    }

    private void NoteError(LogLevel level, string text)
    {
        if (level == LogLevel.Error) _errors.Add($"match {Match}, {Plan}, frame {_frames.Count}: {text}");
    }

    private void BeginMatch(MatchPlan plan)
    {
        (Plan, Match) = (plan, Match + 1);
        GlobalModel model = GlobalModel.I;
        GameRunModel run = GameRunModel.I;
        run.gameMode = plan.Mode;
        run.fightModeData.playerGroup.SetSelectFighters(model.fighterModel.GetFighterParamList([.. plan.Left]), model.fZModel.GetFZParam(plan.LeftAssist));
        run.fightModeData.enemyGroup.SetSelectFighters(model.fighterModel.GetFighterParamList([.. plan.Right]), model.fZModel.GetFZParam(plan.RightAssist));
        run.fightModeData.mapSelect = model.mapModel.GetMapParam(plan.Stage);
        IGameModeCtrl rules = GameModeCtrlFactory.generateGameModeCtrl(plan.Mode)!;
        _game.Host.Provide<IFightHost>(new TestFightHost(new ProofMatch(rules, plan, _frames, _options, _random.Next())));
        Finish(GlobalCtrl.I.LoadGameAssets());
        GlobalCtrl.I.LoadScene(SceneNames.Fight);
        while (GameCtrl.I?.getGameModeCtrl() == null) _game.RunFrames(1, 0);
        if (!IsWatched) GameCtrl.I.IsEnabled = false;         // its logic frames run by hand
    }

    private void Finish(Task loading)
    {
        for (Stopwatch time = Stopwatch.StartNew(); !loading.IsCompleted; Thread.Sleep(1))
        {
            _game.RunFrames(1, 0);
            if (time.Elapsed.TotalMinutes > 2) throw new TimeoutException("The content does not load.");
        }
        loading.GetAwaiter().GetResult();
    }

    /// <summary>The fight alone: no camera, no lights, no sounds, no gauges.</summary>
    private sealed class UnseenFight : Scene
    {
        public override void Build(World world)
        {
            FightLayers.Name(world.Layers);
            world.Add(new SceneObject("fight", new GameCtrl()));
        }
    }

    private sealed class Nothing : Scene
    {
        public override void Build(World world) { }
    }
}

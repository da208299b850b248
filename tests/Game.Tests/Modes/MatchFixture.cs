using Yearlight.App.Tutorial;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;
using Yearlight.Player;

namespace Yearlight.Modes;

/// <summary>A whole match that nobody watches, between two test fighters.</summary>
internal sealed class MatchFixture : IDisposable
{
    private readonly HeadlessGame _game = new();

    /// <param name="prepare">Sets up what the fight reads when it begins.</param>
    public MatchFixture(
        BaseGameCtrl mode, GameConst.GameMode gameMode = GameConst.GameMode.SINGLE_VS_2P, int roundTime = 60, int fighters = 1, Action? prepare = null)
    {
        Mode = mode;
        PlayerServices.Install(_game.Host);
        GameRunModel run = GameRunModel.I;
        run.init();
        run.gameMode = gameMode;
        run.currentSetting.roundTime = roundTime;
        run.fightModeData.map = new MapAssetParam { prefab = StageTemplate.Bare("test", new MapFile()) };
        run.fightModeData.playerGroup.InitFighters(Team("left", fighters), null);
        run.fightModeData.enemyGroup.InitFighters(Team("right", fighters), null);
        FightLayers.Name(_game.Host.World.Layers);
        foreach (string scene in new[] { SceneNames.Selection, SceneNames.ArcadeEnd, SceneNames.Menu }) _game.Host.Scenes.Register(scene, static () => new EmptyScene());
        _game.Host.World.Add(new SceneObject("managers", new GlobalCtrl()));
        prepare?.Invoke();
        _game.Host.World.Add(new SceneObject("fight", new GameCtrl(host: new TestFightHost((IGameModeCtrl)mode)) { tutorialUI = new TutorialFightUI() }));
        _game.Host.Loop.Turn(0);
    }

    public BaseGameCtrl Mode { get; }

    public FightModeData Data => GameRunModel.I.fightModeData;

    public FighterMain Left => Mode.getP1()!;

    public FighterMain Right => Mode.getP2()!;

    /// <summary>Runs logic frames until the mode answers so.</summary>
    public void RunTo(RenderStatus status, int atMost = 1200)
    {
        for (int frame = 0; frame < atMost; frame++)
            if (GameCtrl.I.renderGame() == status) return;
        throw new TimeoutException($"{status} did not come in {atMost} frames.");
    }

    public void Run(int frames)
    {
        for (int i = 0; i < frames; i++) GameCtrl.I.renderGame();
    }

    /// <summary>The left side wins two rounds, and with them the match.</summary>
    public void Win()
    {
        foreach (RenderStatus end in (RenderStatus[])[RenderStatus.END_ING, RenderStatus.NO_RUNNING])
        {
            RunTo(RenderStatus.RUNNING);
            Kill(Right);
            RunTo(end);
        }
    }

    /// <summary>Runs whole display frames, as a player sees them.</summary>
    public void Play(double seconds) => _game.RunFrames((int)Math.Ceiling(seconds / HeadlessGame.FrameSeconds));

    public static void Kill(FighterMain fighter)
    {
        fighter.runData.hp = default;
        fighter.isAlive = false;
        fighter.onDie();
    }

    public void Dispose()
    {
        _game.Host.World.Clear();
        _game.Dispose();
    }

    private static List<FighterAssetParam?> Team(string side, int fighters) =>
        [.. Enumerable.Range(1, fighters).Select(number => TestFighter.Make(fighters == 1 ? side : side + number))];

    private sealed class EmptyScene : Scene
    {
        public override void Build(World world) { }
    }
}

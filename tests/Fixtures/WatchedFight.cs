using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Input.Sources;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Fixtures;

/// <summary>The real fight scene with camera, lights and sounds, on a machine without window: display frames run one by one.</summary>
public sealed class WatchedFight : IDisposable
{
    private readonly FighterAssetParam _left, _right;

    public WatchedFight(FighterAssetParam? left = null, FighterAssetParam? right = null, Template? stage = null, GameConfigModel? config = null)
    {
        (_left, _right) = (left ?? TestFighter.Make("left"), right ?? TestFighter.Make("right"));
        if (config != null) GlobalModel.I.gameConfigModel = config;
        GameRunModel.I.init();
        Stage = new MapAssetParam { prefab = stage ?? StageTemplate.Bare("test", new MapFile()) };
        Game.Host.Scenes.Register(SceneNames.Fight, static () => new FightScene());
        Game.Host.Scenes.Register(SceneNames.Empty, static () => new NoScene());
        Start();
    }

    public HeadlessGame Game { get; } = new();

    public MapAssetParam Stage { get; }

    public TestMode Mode { get; private set; } = null!;

    public World World => Game.Host.World;

    public CameraCtrl Camera => GameCtrl.I.cameraCtrl!;

    /// <summary>Begins a new fight; one that runs ends.</summary>
    public void Start()
    {
        Mode = new TestMode(_left, _right, [new OLInput(), new OLInput()]);
        Game.Host.Provide<IFightHost>(new TestFightHost(Mode));
        GameRunModel.I.fightModeData.map = Stage;
        Game.Host.Scenes.Load(SceneNames.Fight);
        Game.RunFrames(3);
        Camera.InitCamera();
    }

    /// <summary>Leaves the fight.</summary>
    public void End()
    {
        Game.Host.Scenes.Load(SceneNames.Empty);
        Game.RunFrames(2);
    }

    public void Dispose() => Game.Dispose();

    private sealed class NoScene : Platform.Scenes.Scene
    {
        public override void Build(World world) { }
    }
}

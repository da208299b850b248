using Yearlight.Battle.Audio;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Core.Physics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Battle;

/// <summary>
/// The running fight: it owns the fight's parts for the length of the scene, sets them up and takes them down in a fixed order,
/// and runs the logic frames (<see cref="renderGame"/>).
/// </summary>
public sealed partial class GameCtrl(IFightView? view = null, IFightHost? host = null) : Component
{
    private readonly FightObjects _objects = new();
    private readonly IFightHost? _host = host ?? GameHost.I.Find<IFightHost>();
    private IGameModeCtrl? _gameModeCtrl;
    private bool _paused;

    /// <summary>The fight that runs; null between fights.</summary>
    public static GameCtrl I { get; private set; } = null!;

    /// <summary>Whether players may steer. Between fights it keeps its last value.</summary>
    public static bool GLOBAL_CONTROL_ABLE { get; set; } = true;

    /// <summary>What shows the fight; an empty one for a fight that nobody watches.</summary>
    public IFightView View { get; } = view ?? new NoFightView();

    public GameSpritesCtrl spritesCtrl { get; private set; } = null!;

    public EffectCtrl effectCtrl { get; private set; } = null!;

    /// <summary>The objects under which effects and bullets live.</summary>
    public FightContainers Containers { get; init; } = new();

    public ScenePool poolManager => _objects.Pool;

    internal Newcomers Newcomers { get; } = new();

    /// <summary>Absent when nobody watches.</summary>
    public CameraCtrl? cameraCtrl => View.cameraCtrl;

    /// <summary>Absent when nobody listens.</summary>
    public GameAudioCtrl? gameAudioCtrl => View.gameAudioCtrl;

    /// <summary>The fight's display; absent when nobody watches.</summary>
    public IGameUICtrl? UICtrl { get; set; }

    /// <summary>The pages of a tutorial; absent in every other fight.</summary>
    public ITutorialFightUI? tutorialUI { get; set; }

    /// <summary>The number of the logic frame. It is also the seed of every random draw in it.</summary>
    public long GameRoundFrame
    {
        get;
        set
        {
            field = value;
            Fix64Rand.RandSeed = (ulong)value;
        }
    }

    public bool IsPaused => _paused;

    /// <summary>Logic frames run so far in the current fixed step.</summary>
    public int logicLoopTimes { get; private set; }

    public IGameModeCtrl? getGameModeCtrl() => _gameModeCtrl;

    /// <summary>The world's edges until a stage sets its own.</summary>
    public static Rectangle GetSecneSize() => new(default, new Fix64Vector2(30, 30));

    /// <summary>Builds the chosen stage and gives the fight its bounds.</summary>
    public MapMain? InitMap()
    {
        if (spritesCtrl.drawMap(GameRunModel.I.fightModeData.map) is { } map) PhysicsManager.Instance.GetModel()?.SetWorldRect(map.PlayerBound.Clone());
        return spritesCtrl.map;
    }

    /// <summary>Stops the fight and shows the pause dialog; false when it may not be stopped now.</summary>
    public bool PauseGame()
    {
        if (_host is { ForbidsPause: true } || _gameModeCtrl?.PauseAble() != true) return false;
        _paused = true;
        GameUtils.fixTimeScale = Fix64.Zero;
        _host?.ShowPause();
        return true;
    }

    public void ResumeGame()
    {
        _paused = false;
        GameUtils.fixTimeScale = (Fix64)GameRunModel.I.fightModeData.gameTimeScale;
    }

    /// <summary>The camera follows whom the mode wants in view.</summary>
    public void syncCameraFocus()
    {
        if (_gameModeCtrl != null) syncCameraFocus(_gameModeCtrl.getCameraFocousTargets());
    }

    public void syncCameraFocus(List<IGameSprite> sprites)
    {
        List<Transform> transforms = [];
        foreach (IGameSprite? sprite in sprites)
            if (sprite is { IsActive: true } && sprite.GetTransform() is { } transform) transforms.Add(transform);
        cameraCtrl?.setFocusItems(transforms, update: true);
    }

    /// <summary>Puts a new fighter in the place of another one; on request it takes over its gauges.</summary>
    public FighterMain? switchFighter(FighterMain fighter, FighterAssetParam av, bool isCopyProperty)
    {
        fighter.isCross = true;
        if (spritesCtrl.addFighter(av, fighter.GetPos(), fighter.inputer, fighter.getTeam()) is not { } newFighter)
        {
            fighter.isCross = false;
            return null;
        }

        newFighter.SetDir(fighter.GetDir());
        GameFactory.updateFighterMaterial(newFighter, GameFactory.Wears2P(fighter));
        if (isCopyProperty) newFighter.runData.CopyProperty(fighter.runData);
        fighter.RemoveSelf();
        _gameModeCtrl?.onSwitchFighter(fighter, newFighter);
        syncCameraFocus();
        FighterEvent.dispatch(FighterEventType.SWITCH_FIGHTER, fighter, newFighter);
        cameraCtrl?.resumeFocus();
        return newFighter;
    }

    /// <summary>Leaves the fight for where its mode goes on. The scene changes after the display frame.</summary>
    public void endGame()
    {
        GameModeVO mode = GameModes.Current;
        if (mode.IsAcrade)
        {
            _host?.OnArcadeMissionFinish();
            return;
        }
        if (mode.Rival != Rival.Network) GameRoundFrame = 0;
        if (mode.Next is { } scene) GlobalCtrl.I.LoadScene(scene);
    }

    /// <summary>A copy of a stored object, from the pool on request; nothing for no template.</summary>
    public SceneObject? CreateGameObjectFromPrefab(string? namePrefix, Template? prefab, Vector3 position, bool usePool) =>
        _objects.Make(namePrefix, prefab, position, usePool);

    /// <summary>Takes an object back now: into its pool, or for good.</summary>
    public void DestroyGameObject(SceneObject? obj) => _objects.Release(obj);

    /// <summary>Takes an object back after some seconds of running logic frames.</summary>
    public void DestroyGameObject(SceneObject? obj, float holdTime) => _objects.Release(obj, holdTime);
}

using Yearlight.Battle.Effects;
using Yearlight.Battle.Scenes;
using Yearlight.Core.Physics;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Combat;

namespace Yearlight.Battle;

/// <summary>From the set-up of a fight through its frames to its end. The orders in here are contracts.</summary>
public sealed partial class GameCtrl
{
    /// <summary>A mode that lags behind may catch up with this many logic frames in one fixed step.</summary>
    private const int MaxLogicFrames = 10;

    /// <summary>The set-up came to its end. A fight that could not be built stands still until the player leaves it.</summary>
    private bool _isReady;

    protected override void Created()
    {
        I = this;
        PhysicsManager.Instance.Init(GetSecneSize());
    }

    protected override void Started()
    {
        try
        {
            if (!initCtrls()) return;
            initGame();
            syncCameraFocus();
            startGame();
            GameUtils.Reset();
            _isReady = true;
        }
        finally
        {
            if (!_isReady) _host?.ShowFailure();
        }
    }

    protected override void FixedStep()
    {
        if (!_isReady || _paused) return;
        logicLoopTimes = 1;
        while (renderGame() == RenderStatus.RUNNING_IMMEDIATE && ++logicLoopTimes <= MaxLogicFrames) { }
        _objects.CountDown(Platform.Loop.Clock.FixedDelta);
    }

    protected override void DisplayFrame()
    {
        if (_isReady) _gameModeCtrl?.update();
        PhysicsManager.Instance.RenderView();
    }

    protected override void LateFrame() => View.RenderViewLate();

    /// <summary>One logic frame: the fight moves on by 0.033 s of its own time.</summary>
    public RenderStatus renderGame()
    {
        GameRoundFrame++;
        RenderStatus status = _gameModeCtrl!.render();
        if (status == RenderStatus.NO_RUNNING) effectCtrl.FixRender(false);
        else Simulate(status is RenderStatus.RUNNING or RenderStatus.RUNNING_IMMEDIATE);
        View.Render();
        return status;
    }

    protected override void Destroyed()
    {
        _gameModeCtrl?.destroy();
        _gameModeCtrl = null;
        spritesCtrl?.destroy();
        effectCtrl?.OnDestroy();
        poolManager.Clear();
        View.Destroy();
        GameRunModel.I.fightModeData.OnGameDestroy();
        GlobalCtrl.I?.ClearGameAssetCache();
        GameUtils.Reset();
        _objects.DestroyHeld();
        if (I == this) I = null!;
        PhysicsManager.Instance.DestroySelf();
        HitVO.TakeBackForgotten();
        SimpleObjectPoolManager.ReleaseAll();
    }

    private void Simulate(bool isControlAble)
    {
        GLOBAL_CONTROL_ABLE = isControlAble;
        effectCtrl.FixRender(true);
        PhysicsManager physics = PhysicsManager.Instance;
        physics.Render();
        _gameModeCtrl!.RenderBeforeCollision();
        physics.RenderCollision();
        GameUtils.Render();
        _gameModeCtrl?.afterRender();
        GameUtils.BeginClosing();
        physics.RenderAfter();
        GameHost.I.World.CleanUp();
        HitVO.TakeBackForgotten();
    }

    private bool initCtrls()
    {
        _gameModeCtrl = _host?.generateGameModeCtrl(GameRunModel.I.gameMode);
        if (_gameModeCtrl == null)
        {
            Log.Error("未正常生成 gameModelCtrl ， 无法运行游戏！");
            return false;
        }

        spritesCtrl = new GameSpritesCtrl(this);
        effectCtrl = new EffectCtrl(View, Containers);
        effectCtrl.Init();
        return true;
    }

    private void initGame()
    {
        View.Init();
        _paused = false;
        GameUtils.fixTimeScale = (Fix64)GameRunModel.I.fightModeData.gameTimeScale;
        _gameModeCtrl!.init();
        View.Begin();
        _host?.LockTriedFighters();
    }

    /// <summary>Begins the match, also one that runs already.</summary>
    public void startGame()
    {
        GameRoundFrame = 0;
        _gameModeCtrl!.start();
    }
}

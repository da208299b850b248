using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Engine.Events;
using Yearlight.Fighters;

namespace Yearlight.Modes.Practice;

/// <summary>A first fight that teaches: step by step against somebody who stands still, and at the end he may be beaten.</summary>
public sealed class TutorialGameCtrl : PracticeGameCtrl, IGameModeCtrl
{
    private bool _autoRecover = true, _gameRunning;
    private TutorialEndCtrl? endCtrl;

    public TutorialGameCtrl() => Steps = new TutorialUICtrl(this);

    public TutorialUICtrl Steps { get; }

    public bool PauseAble() => false;

    public override void init()
    {
        FighterEvent.listen(onFighterEvent);
        base.init();
        _gameRunning = true;
    }

    public void start()
    {
        Begin(transition: 0.5f);
        Steps.StartTutorial();
    }

    public void update() => Steps.Render();

    /// <summary>While the player is asked something, his keys answer and do not fight.</summary>
    public RenderStatus render()
    {
        if (endCtrl != null)
        {
            endCtrl.render();
            return RenderStatus.START_ING;
        }
        if (!_gameRunning) return RenderStatus.NO_RUNNING;
        if (_autoRecover) renderAutoRecover();
        return DialogManager.I?.IsShowingDialog() == true ? RenderStatus.START_ING : RenderStatus.RUNNING;
    }

    public override void destroy()
    {
        FighterEvent.unListen(onFighterEvent);
        endCtrl?.Destroy();
        base.destroy();
    }

    /// <summary>From now on it is a fight: nothing is refilled, and who has no hit points left falls.</summary>
    public void startBattle()
    {
        _autoRecover = false;
        AllowDie(_player1, true);
        AllowDie(_player2, true);
    }

    /// <summary>Somebody has fallen. A second one changes nothing.</summary>
    public void gameFinish()
    {
        if (endCtrl != null) return;
        _gameRunning = false;
        Steps.Destroy();
        endCtrl = new TutorialEndCtrl(_player1, _player2);
        endCtrl.gameFinish();
    }

    private void onFighterEvent(FighterEventType type, FighterMain fighter, object? param)
    {
        Steps.onFighterEvent(type, fighter);
        if (type == FighterEventType.DIE) gameFinish();
    }
}

using Yearlight.App.Kit;
using Yearlight.Battle;
using Yearlight.Battle.View;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Fighters;

namespace Yearlight.Modes.Practice;

/// <summary>Leads through the steps: shows each one's page until player 1 has done what it asks, and no shorter than it wants.</summary>
public sealed class TutorialUICtrl(TutorialGameCtrl mode)
{
    private readonly Queue<TutorialStepVO> _stepList = new(
    [
        new("move", "walk"),
        new("jump", "jump"),
        new("dash", "dash"),
        new("attack", "K1A,K2A,K3A,K4A,K5A"),
        new("defense", "defense"),
        new("zhao", "ZH1A"),
        new("bisha", "BS"),
        new("moreSkills", "KJ1A,KJ2A,ZH2A,ZH3A,BS_UP,BS_SP"),
        new("throw", "THROW1A,THROW2A"),
        new("fuzhu", FighterEventType.FUZHU),
        new("ghostStep", FighterActionState.GHOST_STEP),
        new("zeltor", FighterActionState.ZEL_TOR_ING),
        new TutorialStepVO("passed").SetDuration(20),
    ]);

    private ITutorialFightUI? _tutorialUI;
    private bool _stepPassed;
    private float _stepTime;

    public TutorialStepVO? CurrentStep { get; private set; }

    public void StartTutorial()
    {
        _tutorialUI = GameCtrl.I.tutorialUI;
        if (_tutorialUI == null)
        {
            Log.Error("_tutorialUI is null!");
            return;
        }
        _tutorialUI.InitAndShow(MainMenu.Return);
        nextStep();
    }

    /// <summary>Each display frame.</summary>
    public void Render()
    {
        if (CurrentStep is not { } step) return;
        _stepTime += GameHost.I.Clock.DisplayDelta;
        if (!_stepPassed && mode.getP1() is { } player && step.IsPassedBy(player)) Pass();
        if (_stepPassed && _stepTime > step.duration) nextStep();
    }

    public void onFighterEvent(FighterEventType type, FighterMain fighter)
    {
        if (CurrentStep is { isCheck: true } step && !_stepPassed && type == step.checkEvent && fighter == mode.getP1()) Pass();
    }

    /// <summary>No page is shown any more, and no step runs.</summary>
    public void Destroy()
    {
        CurrentStep = null;
        _tutorialUI?.HideAll();
    }

    private void Pass()
    {
        _stepPassed = true;
        if (!CurrentStep!.isCheck) return;
        _tutorialUI?.ShowPassed();
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
    }

    private void nextStep()
    {
        if (!_stepList.TryDequeue(out TutorialStepVO? step))
        {
            Destroy();
            return;
        }
        (CurrentStep, _stepTime, _stepPassed) = (step, 0, false);
        _tutorialUI!.Show(step.animate);
        if (step.isCheck) return;
        _tutorialUI.hideSkipButton();
        mode.startBattle();
    }
}

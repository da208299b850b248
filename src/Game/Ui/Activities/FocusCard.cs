using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.Ui.Activities;

/// <summary>Something of a panel that can be chosen: the pointer brings the focus, a click or the confirm key chooses it.</summary>
public abstract class FocusCard : FocusBtnBase
{
    protected override void OnEntered()
    {
        base.OnEntered();
        if (HasFocus) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        CallFocus();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        CallSelect();
    }
}

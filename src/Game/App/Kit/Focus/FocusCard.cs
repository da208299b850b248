using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.Kit.Focus;

/// <summary>A card of a screen that can be chosen. It sounds when the pointer brings the focus.</summary>
public abstract class FocusCard : PointedBtn
{
    protected override void OnEntered()
    {
        if (!HasFocus) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        base.OnEntered();
    }
}

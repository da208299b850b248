using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Online;

/// <summary>A button that can be locked for a while. It keeps the focus, so that it is at hand again afterwards.</summary>
public sealed class OLBtn(string label, string height = "m", string? icon = null) : FocusBtnImg(label, label, height, icon: icon)
{
    private bool _interactable = true;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            UpdateByFocus(HasFocus);
        }
    }

    public override void CallSelect()
    {
        if (_interactable) base.CallSelect();
    }

    /// <summary>A locked button stays grey; only its label tells that the focus waits there.</summary>
    protected override void UpdateByFocus(bool v)
    {
        Face.Look = !_interactable ? ButtonLook.Off : v ? ButtonLook.Focus : ButtonLook.Idle;
        if (!_interactable) Face.Label.Colour = Theme.Current.Colour(v ? "lamp" : "mist/70");
    }
}

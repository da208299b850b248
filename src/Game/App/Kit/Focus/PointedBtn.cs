namespace Yearlight.App.Kit.Focus;

/// <summary>The pointer brings the focus, a click chooses.</summary>
public abstract class PointedBtn : FocusBtnBase
{
    protected override void OnEntered()
    {
        base.OnEntered();
        TakeFocus();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        CallSelect();
    }
}

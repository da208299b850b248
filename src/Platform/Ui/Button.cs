namespace Yearlight.Platform.Ui;

/// <summary>A button for the pointer. Lists that keys can walk through have buttons of their own.</summary>
public class Button : ButtonFace
{
    private bool _interactable = true;

    public Button(string label, string height = "m", string? icon = null, float align = 0) : base(label, height, icon, align) => TakesPointer = true;

    /// <summary>Off: greyed, and clicks do nothing.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            Look = value ? ButtonLook.Idle : ButtonLook.Off;
        }
    }

    protected internal override void OnEntered()
    {
        if (_interactable) Look = ButtonLook.Focus;
        base.OnEntered();
    }

    protected internal override void OnLeft()
    {
        if (_interactable) Look = ButtonLook.Idle;
        base.OnLeft();
    }

    protected internal override void OnPressed(System.Numerics.Vector2 place)
    {
        if (_interactable) Look = ButtonLook.Press;
    }

    protected internal override void OnReleased()
    {
        if (_interactable) Look = ButtonLook.Focus;
    }

    protected internal override void OnClicked()
    {
        if (_interactable) base.OnClicked();
    }
}

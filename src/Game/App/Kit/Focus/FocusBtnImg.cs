namespace Yearlight.App.Kit.Focus;

/// <summary>A button of a list as the theme draws it: a slab that burns while it has the focus.</summary>
public class FocusBtnImg : FocusBtnBase
{
    private const string IconMark = "ICON:";

    private readonly ButtonFace _face;

    /// <param name="height">"l", "m" or "s".</param>
    /// <param name="align">0.5 puts the label into the middle.</param>
    public FocusBtnImg(string label = "", string value = "", string height = "m", float align = 0.5f, string? icon = null)
    {
        _face = Add(new ButtonFace("", height, icon, align).Filling());
        Size = Theme.Current.Piece($"button-{height}-idle").Size;
        SetData(new FocusBtnData(label, value));
    }

    /// <summary>Which pointer action brings the focus.</summary>
    public enum FocusEventType
    {
        None = 0,
        Hover = 1,
        Click = 2,
    }

    public FocusEventType focusBy { get; set; } = FocusEventType.Hover;

    /// <summary>Player 2's focus is lightning.</summary>
    public ButtonLook FocusLook { get; set; } = ButtonLook.Focus;

    /// <summary>Asked before a click chooses the button; it chooses when the callback gets a yes.</summary>
    public Action<Action<bool>>? beforeSelect { get; set; }

    /// <summary>A locked button does nothing and stays grey. It keeps the focus, so that it is at hand again afterwards.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            UpdateByFocus(HasFocus);
        }
    } = true;

    public ButtonFace Face => _face;

    /// <summary>A label that begins with "ICON:" shows that icon instead; an empty one changes nothing.</summary>
    public override void SetData(FocusBtnData? data)
    {
        base.SetData(data);
        if (data is not { label.Length: > 0 }) return;
        bool isIcon = data.label.StartsWith(IconMark, StringComparison.Ordinal);
        _face.Label.Content = isIcon ? "" : data.label;
        _face.ShowIcon(isIcon ? data.label[IconMark.Length..] : null);
    }

    public override void CallSelect()
    {
        if (Interactable) base.CallSelect();
    }

    /// <summary>Only its label tells that the focus waits on a locked button.</summary>
    protected override void UpdateByFocus(bool v)
    {
        _face.Look = !Interactable ? ButtonLook.Off : v ? FocusLook : ButtonLook.Idle;
        if (!Interactable) _face.Letters = Theme.Current.Colour(v ? "lamp" : "mist/70");
    }

    protected override void OnEntered()
    {
        if (focusBy == FocusEventType.Hover) TakeFocus();
        base.OnEntered();
    }

    protected override void OnClicked()
    {
        if (focusBy == FocusEventType.Click) TakeFocus();
        base.OnClicked();
        if (beforeSelect == null) CallSelect();
        else beforeSelect(yes => { if (yes) CallSelect(); });
    }
}

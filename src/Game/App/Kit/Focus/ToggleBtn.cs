namespace Yearlight.App.Kit.Focus;

/// <summary>A picture with two states, each with a value.</summary>
public sealed class ToggleBtn : Image
{
    private readonly string _default, _toggled;

    /// <param name="piece">Shown at first, and its counterpart once toggled.</param>
    public ToggleBtn(string piece = "switch-off", string toggledPiece = "switch-on") : base(piece)
    {
        (_default, _toggled) = (piece, toggledPiece);
        TakesPointer = true;
    }

    public delegate void ValueChangeHandler(string value);

    /// <summary>Raised by each setting, also one that changes nothing.</summary>
    public event ValueChangeHandler? onValueChange;

    public string defaultValue { get; set; } = "0";

    public string toggleValue { get; set; } = "1";

    public bool IsToggled { get; private set; }

    public string value
    {
        get => IsToggled ? toggleValue : defaultValue;
        set => setToogle(value == toggleValue);
    }

    public void setToogle(bool v)
    {
        IsToggled = v;
        Show(v ? _toggled : _default);
        onValueChange?.Invoke(value);
    }

    public void Toogle() => setToogle(!IsToggled);

    protected override void OnClicked()
    {
        Toogle();
        base.OnClicked();
    }

    protected override void Destroyed() => onValueChange = null;
}

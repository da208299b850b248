namespace Yearlight.Ui.Online;

/// <summary>A row that a press switches on and off.</summary>
public sealed class SwitchRow : RowBtn
{
    private readonly Toggle _toggle;

    public SwitchRow(string name, float width) : base(name, width)
    {
        _toggle = Add(new Toggle { InputEnabled = false });
        _toggle.At(width - 88, 8, _toggle.Size.X, _toggle.Size.Y);
        _toggle.Changed += _ => Changed?.Invoke();
    }

    public event Action? Changed;

    public bool IsOn
    {
        get => _toggle.IsOn;
        set => _toggle.IsOn = value;
    }

    public override void CallSelect()
    {
        base.CallSelect();
        IsOn = !IsOn;
    }
}

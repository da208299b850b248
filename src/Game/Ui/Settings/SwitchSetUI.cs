using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Settings;

/// <summary>On or off.</summary>
public sealed class SwitchSetUI : BaseSetUI
{
    private readonly ToggleBtn toggleBtn = new();
    private readonly Text _state;
    private bool _isFilling;

    public SwitchSetUI()
    {
        Add(toggleBtn.At(0, 10));
        _state = Add(new Text("", "tag", "mist").At(76, 26));
        toggleBtn.onValueChange += valueChangeHandler;
    }

    public override void setValue(object? value)
    {
        _isFilling = true;
        toggleBtn.value = value as string ?? "0";
        _isFilling = false;
    }

    public override void Previous() => Set(false);

    public override void Next() => Set(true);

    public override void Confirm() => toggleSet();

    public void toggleSet() => toggleBtn.Toogle();

    private void Set(bool on)
    {
        if (toggleBtn.IsToggled != on) toggleSet();
    }

    private void valueChangeHandler(string value)
    {
        _state.Content = toggleBtn.IsToggled ? "开" : "关";
        if (!_isFilling) changeValue(value);
    }
}

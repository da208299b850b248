using System.Globalization;
using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Settings;

/// <summary>A row of choices. The one with the focus is stored at once; choices that do something wait for being confirmed.</summary>
public sealed class OptionSetUI : BaseSetUI
{
    private const float Width = 520;

    private readonly FocusBtnGroup focusBtnGroup;
    private bool _isFilling;

    public OptionSetUI(IReadOnlyList<FocusBtnData> choices)
    {
        focusBtnGroup = Add(new FocusBtnGroup(static () => new FocusOption(isTab: false)) { direction = FocusBtnScroller.Direction.Horizontal }.At(0, 9, Width, 34));
        focusBtnGroup.setData(choices);
        focusBtnGroup.onFocus += choice =>
        {
            if (!_isFilling && choice != null) changeValue(choice.value);
        };
        focusBtnGroup.onBtnSelect += choice => onSelect?.Invoke(choice);
    }

    /// <summary>A choice was confirmed or clicked.</summary>
    public event FocusBtnBase.SelectHandler? onSelect;

    /// <summary>Numbers choose by their text; nothing, and what no choice has, chooses the first one.</summary>
    public override void setValue(object? value)
    {
        _isFilling = true;
        if (focusBtnGroup.GetCurrentFocuseBtn() == null) focusBtnGroup.Focus(0);
        focusBtnGroup.Focus(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        _isFilling = false;
    }

    public override void Previous() => focusBtnGroup.FocusPrev();

    public override void Next() => focusBtnGroup.FocusNext();

    public override void Confirm() => focusBtnGroup.SelectFocused();

    protected override void Destroyed()
    {
        base.Destroyed();
        onSelect = null;
    }
}

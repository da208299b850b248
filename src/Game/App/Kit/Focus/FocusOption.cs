namespace Yearlight.App.Kit.Focus;

/// <summary>A tab, or one of a row of choices. The one with the focus is the chosen one, so the pointer must click to move it.</summary>
public sealed class FocusOption : FocusBtnBase
{
    private const float Narrowest = 62, Border = 40;

    private readonly ChoiceTab _face;
    private readonly bool _isTab;

    public FocusOption(bool isTab)
    {
        _isTab = isTab;
        Size = isTab ? new(134, 44) : new(Narrowest, 34);
        _face = Add(new ChoiceTab("", isTab) { TakesPointer = false }.Filling());
    }

    public override void SetData(FocusBtnData? data)
    {
        base.SetData(data);
        _face.Label.Content = data?.label ?? "";
        if (!_isTab) Size = Size with { X = MathF.Max(Narrowest, _face.Label.TextSize.X + Border) };
    }

    protected override void UpdateByFocus(bool v) => _face.IsOn = v;

    protected override void OnClicked()
    {
        base.OnClicked();
        TakeFocus();
        CallSelect();
    }
}

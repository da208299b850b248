namespace Yearlight.App.FrontEnd;

/// <summary>A slab of the main menu.</summary>
public sealed class MenuBar : MenuBtn
{
    private readonly ButtonFace _face;

    /// <param name="height">"l" for the modes, "s" for what lies beside them.</param>
    public MenuBar(MenuBtnType type, string label, string height = "l", string? icon = null) : base(type)
    {
        Label = label;
        _face = Add(new ButtonFace(label, height, icon).Filling());
    }

    public string Label { get; }

    /// <summary>How the slab looks while a sub-menu has the keys: the one that opened it keeps its light.</summary>
    public void StepBack(bool away, bool isOpened) => _face.Look = !away ? ButtonLook.Idle : isOpened ? ButtonLook.Held : ButtonLook.Off;

    protected override void ShowFocus(bool focused) => _face.Look = focused ? ButtonLook.Focus : ButtonLook.Idle;
}

namespace Yearlight.App.FrontEnd;

/// <summary>A slab of the main menu.</summary>
public class MenuBar : MenuBtn
{
    private readonly ButtonFace _face;
    private readonly Image _news;

    /// <param name="height">"l" for the modes, "s" for what lies beside them: too narrow for a label that steps aside.</param>
    public MenuBar(MenuBtnType type, string label, string height = "l", string? icon = null) : base(type, label)
    {
        _face = Add(new ButtonFace(label, height, icon, height == "l" ? 0 : 0.5f).Filling());
        _news = Add(new Image("new").Hidden());
    }

    /// <summary>Whether something waits behind the slab: a dot at its corner says so.</summary>
    public Func<bool>? HasNews { get; init; }

    /// <summary>How the slab looks while a sub-menu has the keys: the one that opened it keeps its light.</summary>
    public void StepBack(bool away, bool isOpened) => _face.Look = !away ? ButtonLook.Idle : isOpened ? ButtonLook.Held : ButtonLook.Off;

    protected override void DisplayFrame()
    {
        if (HasNews != null) _news.Middle(Size.X / 2 - 8, Size.Y / 2 - 2).ActiveSelf = HasNews();
    }

    protected override void ShowFocus(bool focused) => _face.Look = focused ? ButtonLook.Focus : ButtonLook.Idle;
}

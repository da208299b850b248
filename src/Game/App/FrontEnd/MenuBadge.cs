using Yearlight.Ui.TopBar;

namespace Yearlight.App.FrontEnd;

/// <summary>The player's badge as a button of the main menu.</summary>
public sealed class MenuBadge : MenuBtn
{
    private readonly TopPlayer _badge = new();

    public MenuBadge(string label) : base(MenuBtnType.UNSET, label)
    {
        Size = _badge.Size;
        Add(_badge.Filling());
    }

    protected override void ShowFocus(bool focused) => _badge.HasFocus = focused;
}

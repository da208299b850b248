using Yearlight.Player.Account.Requests;

namespace Yearlight.App.FrontEnd;

/// <summary>A small slab of the main menu that opens a page in the player's browser.</summary>
public sealed class LinkBtn : MenuBar
{
    public LinkBtn(MenuBtnType type, string label, string icon, string url) : base(type, label, "s", icon) => Opens = () => WebUtil.GetUrl(url);
}

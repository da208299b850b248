using Yearlight.App.Kit.Pages;
using Yearlight.Online.Discovery;
using Yearlight.Ui.Online;

namespace Yearlight.Spare.Online;

/// <summary>The same list spread over pages. No screen uses it yet.</summary>
public sealed class OLHallHostListNew(ScrollPageSetting setting) : UiNode
{
    private ScrollPageUI? _panel;

    private ScrollPageUI scrollPageUI => _panel ??= Add(new ScrollPageUI(setting).Filling());

    public void putItem(DiscoveryResponse answer)
    {
        if (!scrollPageUI.GetAllItems<OLHallHostItem>().Exists(item => answer.Equals(item.data)))
            scrollPageUI.AddItem(new OLHallHostItem { data = answer });
    }

    public void Refresh() => scrollPageUI.Clear(keepCurPage: false);
}

using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Activities;

/// <summary>Things that lie anywhere on a panel, counted as they were added; hidden ones too, for they may come back.</summary>
public sealed class ItemList : FocusBtnScroller
{
    protected override IEnumerable<FocusBtnBase> initList() => Content.FindAll<FocusBtnBase>(inactiveToo: true);
}

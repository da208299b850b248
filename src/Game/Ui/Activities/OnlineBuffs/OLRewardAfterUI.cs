using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Ui.Activities.OnlineBuffs;

/// <summary>How far each of today's buffs is raised; each further video raises one of them.</summary>
public sealed class OLRewardAfterUI : ActivityDialog
{
    private const float Top = 84, RowStep = 77, Left = 56, FirstCell = 150, CellStep = 170;

    public OLRewardAfterUI() : base(1080, 572, "提升联机加成") { }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Move, "选择"), (MenuKey.Confirm, "提升"), (MenuKey.Cancel, "关闭")];

    public override void BeforeShow() => InitList(0);

    /// <summary>Builds everything anew: one raise opens the next cell.</summary>
    private void InitList(int focus)
    {
        Items.Content.DestroyChildren();
        for (int row = 0; row < OLRewardUpgradeUI.All.Length; row++) AddRow(OLRewardUpgradeUI.All[row], Top + row * RowStep, Left - row * 4);
        Items.buildList();
        Items.Focus(Math.Min(focus, Items.GetItems().Count - 1));
    }

    private void AddRow(OLRewardUpgradeUI kind, float top, float left)
    {
        Items.Content.Add(new Image(kind.Icon).At(left, top + 16, 36, 36));
        Items.Content.Add(new Text(kind.Label, "label", "lamp").At(left + 44, top + 34));
        int level = OLRewardService.LevelOf(kind.Type);
        (Picture? Face, string Name, string OpenMessage)[] steps = [.. kind.Steps(OLRewardService.Instance.dailyBuffVO)];
        for (int i = 0; i < steps.Length; i++)
        {
            (Picture? face, string name, string message) = steps[i];
            OLRewardUpgradeItemUI item = new(face, kind.Icon, name, isOpen: i < level, isNext: i == level);
            Items.Content.Add(item.At(left + FirstCell + i * CellStep, top));
            item.onSelect += _ => Choose(kind, item, message);
        }
    }

    private void Choose(OLRewardUpgradeUI kind, OLRewardUpgradeItemUI item, string message)
    {
        if (!isActive) return;
        if (item.IsNext) RewardedVideo.PlayOnce(AnalyticsEvent.AD_OL_UPGRADE, () => Raise(kind, item), static () => DialogManager.I?.Alert("加载广告失败，请稍候重试"));
        else if (item.IsOpen && message.Length > 0) DialogManager.I?.Alert(message);
    }

    private void Raise(OLRewardUpgradeUI kind, OLRewardUpgradeItemUI item)
    {
        int place = Items.GetItems().ToList().IndexOf(item);
        OLRewardService.Instance.Raise(kind.Type);
        InitList(place);
    }
}

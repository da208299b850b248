using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Ui.Activities.OnlineBuffs;

/// <summary>What today offers to online players, all for one video.</summary>
public sealed class OLRewardUI : ActivityDialog
{
    private const float Left = 60, Step = 116;

    public OLRewardUI() : base(1060, 540, "今日联机加成") { }

    /// <summary>Most of what lies here only explains itself.</summary>
    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "关闭")];

    private static OLDailyBuffVO Today => OLRewardService.Instance.dailyBuffVO;

    public override void BeforeShow()
    {
        Items.Content.DestroyChildren();
        GlobalModel data = GlobalModel.I;
        Line("限免人物", 84, Today.unLockFighters.Where(data.fighterModel.IsExistFighter).Select(data.fighterModel.GetFighterParam)
            .Select(static fighter => Cell(fighter.face, fighter.fighterName, $"在联机模式中限免人物\n{fighter.fighterName}！")));
        Line("限免辅助", 252, Today.unLockFZs.Select(data.fZModel.GetFZParam).OfType<FZBaseParam>()
            .Select(static assist => Cell(assist.face, assist.fighterName, $"在联机模式中限免辅助\n{assist.fighterName}！")));
        AddAmounts();
        FocusBtnImg claim = Items.Content.Add(new FocusBtnImg("全部激活", "GET", icon: "video").At(400, 452, 280, 52));
        claim.onSelect += _ => getRewards();
        Items.buildList();
        Items.Focus(claim);
    }

    public void getRewards()
    {
        if (isActive) RewardedVideo.Play(AnalyticsEvent.AD_OL_PRESENT, OnPaid);
    }

    private static OLRewardItemUI Cell(Picture? face, string name, string message)
    {
        OLRewardItemUI cell = new(message);
        cell.SetAvatar(face, name);
        return cell;
    }

    private static OLRewardItemUI Cell(string icon, string label, string name, string message)
    {
        OLRewardItemUI cell = new(message);
        cell.SetIcon(icon, label, name);
        return cell;
    }

    private void OnPaid()
    {
        OLRewardService.Instance.GetTodayReward();
        Close();
        ActivityUI.I.showOLReward();
    }

    private void AddAmounts()
    {
        int exp = Today.expRate[0], ghost = Today.ghostRate[0], energy = Today.energyPlus[0], tickets = Today.tickets[0];
        OLRewardItemUI[] cells =
        [
            Cell("icon-exp", "经验", $"x{exp}倍", $"在联机模式中激活{exp}倍经验值结算！"),
            Cell("icon-ghost", "战魂", $"x{ghost}倍", $"在联机模式中激活{ghost}倍战魂结算！"),
            Cell("icon-energy", "体力", $"x{energy}", $"联机体力最大值增加{energy}，并且立即获得{energy}点体力！"),
            Cell("icon-ticket", "试玩券", $"x{tickets}", $"立即获取{tickets}张试玩券！"),
        ];
        for (int i = 0; i < cells.Length; i++) Items.Content.Add(cells[i].At(700 + i % 2 * 150 - i / 2 * 10, 104 + i / 2 * 160));
        foreach (OLRewardItemUI cell in cells) cell.onSelect += _ => DialogManager.I?.Alert(cell.alertMsg);
    }

    private void Line(string title, float top, IEnumerable<OLRewardItemUI> cells)
    {
        Items.Content.Add(new Text(title, "label", "lamp").At(Left, top + 10));
        float x = Left;
        foreach (OLRewardItemUI cell in cells)
        {
            Items.Content.Add(cell.At(x, top + 28)).onSelect += _ => DialogManager.I?.Alert(cell.alertMsg);
            x += Step;
        }
    }
}

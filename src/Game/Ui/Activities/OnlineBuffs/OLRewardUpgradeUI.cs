using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Player.Activities.OnlineBuffs;
using static Yearlight.Player.Activities.OnlineBuffs.OLRewardConst;

namespace Yearlight.Ui.Activities.OnlineBuffs;

/// <summary>How one kind of buff is shown.</summary>
/// <param name="Steps">A face for who is freed, a name, and what is said of an open step.</param>
internal sealed record OLRewardUpgradeUI(RewardType Type, string Icon, string Label, Func<OLDailyBuffVO, IEnumerable<(Picture? Face, string Name, string OpenMessage)>> Steps)
{
    public static OLRewardUpgradeUI[] All { get; } =
    [
        new(RewardType.Fighter, "icon-fighter", "角色", static today => today.unLockFighters.Select(Fighter)),
        new(RewardType.Fuzhu, "icon-assist", "辅助", static today => today.unLockFZs.Select(Assist)),
        new(RewardType.Exp, "icon-exp", "经验", static today => today.expRate.Select(static n => Plain($"联机经验x{n}倍", $"已在联机模式中激活{n}倍经验值结算！"))),
        new(RewardType.Ghost, "icon-ghost", "战魂", static today => today.ghostRate.Select(static n => Plain($"联机战魂x{n}倍", $"已在联机模式中激活{n}倍战魂结算！"))),
        new(RewardType.Energy, "icon-energy", "体力", static today => today.energyPlus.Select(static n => Plain($"联机体力x{n}", $"联机体力最大值增加{n}！"))),
        new(RewardType.Ticket, "icon-ticket", "试玩券", static today => today.tickets.Select(static n => Plain($"试玩券x{n}", ""))),
    ];

    private static (Picture?, string, string) Plain(string name, string message) => (null, name, message);

    /// <summary>Somebody whom the game no longer has keeps his place, with his id.</summary>
    private static (Picture?, string, string) Fighter(string id)
    {
        FighterBaseParam? fighter = GlobalModel.I.fighterModel.IsExistFighter(id) ? GlobalModel.I.fighterModel.GetFighterParam(id) : null;
        return (fighter?.face, fighter?.fighterName ?? id, $"已在联机模式中限免人物\n{fighter?.fighterName ?? id}！");
    }

    private static (Picture?, string, string) Assist(string id)
    {
        FZBaseParam? assist = GlobalModel.I.fZModel.GetFZParam(id);
        return (assist?.face, assist?.fighterName ?? id, $"已在联机模式中限免辅助\n{assist?.fighterName ?? id}！");
    }
}

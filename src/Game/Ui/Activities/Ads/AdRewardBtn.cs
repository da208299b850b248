using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Rewards;
using Yearlight.Ui.Activities.Gifts;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>Experience or ghost for a video, again and again with a rest between.</summary>
public sealed class AdRewardBtn : GiftCard
{
    private static readonly Dictionary<RewardType, (AdsCDTag Tag, string Amount, Action Watch)> Offers = new()
    {
        [RewardType.Exp] = (AdsCDTag.ADD_EXP, "1000 - 3000", static () => RewardAction.WatchAdToAddExp(needConfirm: true)),
        [RewardType.Ghost] = (AdsCDTag.ADD_GHOST, "500 - 1500", static () => RewardAction.WatchAdToAddGhost(needConfirm: true)),
        [RewardType.TryTicket] = (AdsCDTag.ADD_TICKET, "x1", static () => RewardAction.WatchAddTryTicket(needConfirm: true)),
    };

    private readonly Action _watch;

    public AdRewardBtn(RewardType rewardType) : base(rewardType.Icon(), rewardType.Name())
    {
        (AdsCDTag rest, string amount, _watch) = Offers[rewardType];
        textAmount.Content = amount;
        AddToBody(new VideoTag(rest)).At(30, 176);
        ActiveSelf = AdsService.I.IsActive();
    }

    public override void CallSelect()
    {
        base.CallSelect();
        _watch();
    }
}

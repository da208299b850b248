using Yearlight.Data.Player;
using Yearlight.Player.Activities.Idle;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>What has gathered while the player did other things.</summary>
public sealed class HookRewardUI() : GiftChoiceUI("海上漂来的")
{
    private static HookRewardService Service => HookRewardService.I;

    protected override IReadOnlyList<RewardVO> Gifts => Service.currentSelection.ConvertAll(static option => new RewardVO(option.reward, option.currentCount));

    protected override void TakeOne(int place)
    {
        Service.ChooseReward(Service.currentSelection[place]);
        Close();
    }

    protected override void TakeAll() => Service.ChooseRewardAll(Close);
}

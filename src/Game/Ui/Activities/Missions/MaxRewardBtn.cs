using Yearlight.App.Kit.Focus;
using Yearlight.Player.Activities.Missions;

namespace Yearlight.Ui.Activities.Missions;

/// <summary>The prize for a day's full score.</summary>
public sealed class MaxRewardBtn() : FocusBtnImg("满分奖励", "MAX", icon: "gift")
{
    public void Refresh()
    {
        DailyMissionService service = DailyMissionService.I;
        Face.Label.Content = service.MaxRewardClaimed ? "已领取" : service.CanClaimMaxReward ? "领取满分奖励" : "满分奖励";
        UpdateByFocus(HasFocus);
    }

    protected override void UpdateByFocus(bool v) =>
        Face.Look = v ? FocusLook : DailyMissionService.I.CanClaimMaxReward ? ButtonLook.Held : ButtonLook.Off;
}

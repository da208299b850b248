using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Focus;
using Yearlight.Player.Activities.Missions;

namespace Yearlight.Ui.Activities.Missions;

/// <summary>The prize for a day's full score.</summary>
public sealed class MaxRewardBtn : FocusBtnImg
{
    private readonly UIFloater _floater;

    public MaxRewardBtn() : base("满分奖励", "MAX", icon: "gift") => _floater = new UIFloater(Face, floatDistance: 5);

    public void Refresh()
    {
        DailyMissionService service = DailyMissionService.I;
        Face.Label.Content = service.MaxRewardClaimed ? "已领取" : service.CanClaimMaxReward ? "领取满分奖励" : "满分奖励";
        Interactable = service.CanClaimMaxReward;
        if (service.CanClaimMaxReward) _floater.StartEffect();
        else _floater.StopEffect();
    }

    protected override void UpdateByFocus(bool v)
    {
        base.UpdateByFocus(v);
        if (Interactable && !v) Face.Look = ButtonLook.Held;
    }
}

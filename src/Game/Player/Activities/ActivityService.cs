namespace Yearlight.Player.Activities;

/// <summary>What the player has done today.</summary>
public sealed class ActivityService
{
    private ActivityService() { }

    public static ActivityService I => GameHost.I.Own(static () => new ActivityService());

    public bool TodayIsSigned() => PlayerCtrl.I.playerModel.activitySaveVO.LastSignDate.Date == GameHost.I.Clock.LocalNow.Date;
}

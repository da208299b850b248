namespace Yearlight.Player.Activities.Missions;

public enum MissionStatus
{
    InProgress = 0,
    CanClaim = 1,
    Claimed = 2,
}

namespace Yearlight.Data.Player;

public enum MissionStatus
{
    InProgress = 0,
    CanClaim = 1,
    Claimed = 2,
}

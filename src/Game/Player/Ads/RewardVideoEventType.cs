namespace Yearlight.Player.Ads;

public enum RewardVideoEventType
{
    LOAD = 0,
    SHOW = 1,
    REWARD = 2,
    ERROR = 3,
    CLOSE = 4,
}

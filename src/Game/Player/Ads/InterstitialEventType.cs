namespace Yearlight.Player.Ads;

public enum InterstitialEventType
{
    LOAD = 0,
    SHOW = 1,
    ERROR = 2,
    CLOSE = 3,
}

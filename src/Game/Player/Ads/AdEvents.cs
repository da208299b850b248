namespace Yearlight.Player.Ads;

/// <summary>Who is told how an ad went.</summary>
public static class AdEvents
{
    public delegate void InitCallBack(BaseAdResultDto result);

    public delegate void RewardVideoCallBack(RewardVideoResultDto result);

    public delegate void OpenScreenCallBack(BaseAdResultDto result);

    public delegate void ExpressFeedCallBack(BaseAdResultDto result);

    public delegate void InterstitialCallBack(InterstitialResultDto result);
}

namespace Yearlight.Player.Ads.Adapters;

/// <summary>How the game is known where its ads come from. The pictures of the desktop game ask for none of it.</summary>
public static class AdSetConfig
{
    public const string userId = "yearlight";
    public const string AppKey = "";
    public const string POS_ID_RewardVideo = "rewarded";
    public const string POS_ID_Insert_Horizontal = "insert";
}

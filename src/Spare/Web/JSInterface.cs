using Yearlight.Player.Ads;

namespace Yearlight.Spare.Web;

/// <summary>What a web page around the game calls by name.</summary>
public sealed class JSInterface : Component
{
    /// <summary>The page's video has ended; only the word "true" pays.</summary>
    public void RewardVideoBack(string message) => AdsListener.I?.onRewardVideo(new RewardVideoResultDto(RewardVideoEventType.REWARD, message == "true"));

    public void LoadSaveBack(string saveJson) => ATovoSaver.onLoadSave(saveJson);

    protected override void Created() => Owner.SurvivesSceneChange = true;
}

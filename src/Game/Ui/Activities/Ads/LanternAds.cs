using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Ads.Adapters;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>
/// The desktop game has no ads. Whoever asks for one that pays sees a short lantern picture of the house, and nothing leaves
/// the machine. Between screens nothing is shown at all.
/// </summary>
public sealed class LanternAds : IAdSdk
{
    /// <summary>The dialog that shows them.</summary>
    public const string Dialog = "lantern";

    public void Start(string userId, string appKey, IAdStartListener listener) => listener.OnSuccess();

    public void PreloadRewarded(string userId, string positionId) { }

    public void ShowRewarded(string userId, IRewardedAdListener listener)
    {
        if (DialogManager.I?.GetDialog(Dialog) is LanternDialog lantern) lantern.Play(listener);
        else listener.OnError("screen", "There is no screen to show a picture on.");
    }

    public void PreloadInsert(string userId, string positionId) { }

    public void ShowInsert(IInsertAdListener listener) => listener.OnError("none", "本机版没有广告");
}

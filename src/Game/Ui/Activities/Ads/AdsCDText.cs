using Yearlight.Player.Ads;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>Counts down until a video of one kind can be had again; gone when it can.</summary>
public sealed class AdsCDText(AdsCDTag adsTag) : Text("", "tag", "mist", 0.5f)
{
    private int _lastSeconds;

    protected override void DisplayFrame()
    {
        int seconds = (int)AdsCDUtils.GetRemainingCDSeconds(adsTag);
        if (seconds == _lastSeconds) return;
        _lastSeconds = seconds;
        Content = seconds > 0 ? TimeUtil.formatSec(seconds) : "";
    }
}

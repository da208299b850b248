using Yearlight.Player.Ads;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>Says that a video pays here, or how long that kind still rests.</summary>
public sealed class VideoTag : UiNode
{
    private readonly AdsCDTag _rest;
    private readonly UiNode _offer;

    public VideoTag(AdsCDTag rest)
    {
        _rest = rest;
        Size = new(140, 36);
        Add(new Image("choice").Filling());
        _offer = Add(new UiNode().Filling());
        _offer.Add(new Image("icon-video").At(20, 5, 26, 26));
        _offer.Add(new Text("看灯影", "label", "white").At(52, 18));
        Add(new AdsCDText(rest).Middle());
    }

    protected override void DisplayFrame() => _offer.ActiveSelf = AdsCDUtils.GetRemainingCDSeconds(_rest) < 1;
}

using Yearlight.App.Kit;
using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Activities.OnlineBuffs;

/// <summary>One of the day's buffs: a face or an icon, and what it says when it is chosen.</summary>
public sealed class OLRewardItemUI(string alertMsg) : PointedBtn
{
    private FaceFrame? _face;
    private Image? _card;

    public string alertMsg { get; } = alertMsg;

    public void SetAvatar(Picture? face, string name)
    {
        Size = new(112, 120);
        _face = Add(new FaceFrame("l") { Face = face }.At(2, 0));
        Add(new Text(name, "tag", "bone", 0.5f) { MaxWidth = 100 }.At(46, 108));
    }

    public void SetIcon(string icon, string label, string name)
    {
        Size = new(136, 128);
        _card = Add(new Image("card").Filling());
        Add(new Image(icon).At(44, 12, 48, 48));
        Add(new Text(label, "tag", "mist", 0.5f).At(68, 76));
        Add(new Text(name, "button", "white", 0.5f).At(68, 102));
    }

    protected override void UpdateByFocus(bool v)
    {
        _face?.State = v ? "focus" : "idle";
        _card?.Show(v ? "card-focus" : "card");
    }
}

using Yearlight.App.Kit;
using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Activities.OnlineBuffs;

/// <summary>One step of a buff: open, the next one to be had, or still closed.</summary>
public sealed class OLRewardUpgradeItemUI : PointedBtn
{
    private readonly Image _ground;

    public OLRewardUpgradeItemUI(Picture? face, string icon, string name, bool isOpen, bool isNext)
    {
        (IsOpen, IsNext) = (isOpen, isNext);
        Size = new(162, 68);
        _ground = Add(new Image("well").Filling());
        UiNode picture = face != null ? new FaceFrame("s") { Face = face }.At(6, 10) : new Image(icon).At(14, 14, 38, 38);
        Add(picture).Alpha = isOpen ? 1 : 0.4f;
        Add(new Text(name, "tag", isOpen ? "white" : "mist") { MaxWidth = 94 }.At(62, 22));
        Add(new Text(isOpen ? "已激活" : isNext ? "看灯影" : "未开放", "tag", isOpen ? "tide" : isNext ? "lamp" : "mist").At(isNext ? 86 : 62, 48));
        if (isNext) Add(new Image("icon-video").At(60, 38, 20, 20));
    }

    public bool IsOpen { get; }

    /// <summary>A video opens it.</summary>
    public bool IsNext { get; }

    protected override void UpdateByFocus(bool v) => _ground.Show(v ? "well-focus" : "well");
}

using Yearlight.Platform.Tweening;

namespace Yearlight.App.FrontEnd;

/// <summary>The game's name burns up out of the dark, then the title follows.</summary>
public sealed class LogoCtrler : UiNode
{
    private const float Seconds = 2.2f, FadeOut = 1.8f;

    private readonly UiClips _clips;
    private readonly Image _logo;

    /// <param name="enterTitle">The end of the clip.</param>
    public LogoCtrler(Action enterTitle)
    {
        this.Filling();
        Add(new Backdrop("ground") { Alpha = 0.55f });
        _logo = Add(new Image("logo").Middle(0, 8));
        _logo.Size *= 1.34f;
        _clips = Add(new UiClips());
        _clips["logo"] = new UiClip(Seconds, Pose).AtEnd(enterTitle);
    }

    protected override void Started() => _clips.Play("logo");

    private void Pose(float time)
    {
        float shown = Ease.OutCubic.Between(time, 0.1f, 0.5f), gone = Ease.InCubic.Between(time, FadeOut, Seconds);
        _logo.Alpha = shown * (1 - gone);
        _logo.Scale = new(1.25f - 0.25f * shown + 0.02f * time);
    }
}

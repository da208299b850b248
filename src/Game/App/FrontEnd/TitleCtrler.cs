using Yearlight.App.Kit;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.FrontEnd;

/// <summary>The title picture, until the player lights the lamp.</summary>
public sealed class TitleCtrler : MenuScreen
{
    private const float FadeIn = 0.5f, FadeOut = 0.4f;

    private readonly UiClips _clips;
    private readonly UiNode _left, _right, _front;
    private readonly ButtonFace _start;
    private bool? _namesPad;

    /// <param name="enterMenu">After the title has gone.</param>
    public TitleCtrler(Action enterMenu)
    {
        Size = Canvas.Standard;
        Add(new Backdrop("duel-tide-raven"));
        _left = Add(new UiNode().Sized(1280, 720).AtEdge(0.35f, 0));             // the two of them stand beside the words, however wide the window is
        _left.Add(new Portrait(112, 166, 620).Of("AVR_sellum"));
        _right = Add(new UiNode().Sized(1280, 720).AtEdge(0.65f, 0));
        _right.Add(new Portrait(1020, 262, 500) { Scale = new(-1, 1) }.Of("AVR_raskel"));
        Add(new UiNode().Sized(1280, 720).AtEdge(0.5f, 0)).Add(new Image("fade").Across(420, 300));
        Add(new UiNode().Sized(1280, 720).AtEdge(0, 0)).Add(new Text("哈尔姆海峡 · 双人决斗", "tag", "mist").At(40, 694));
        Add(new UiNode().Sized(1280, 720).AtEdge(1, 0)).Add(new Text(GlobalModel.VersionLabel, "tag", "mist", 1).At(1240, 694));
        _front = Add(new UiNode().Sized(1280, 720));
        _front.Add(new Image("logo").At(290, 60, 700, 394));
        _front.Add(new Text("一战定灯，一灯一年", "heading", "bone", 0.5f) { Track = 8 }.Rimmed().At(640, 500));
        _start = _front.Add(new ButtonFace("", "m", align: 0.5f).At(480, 570, 300, 52));
        _clips = Add(new UiClips());
        _clips["fadin"] = new UiClip(FadeIn, PoseIn);
        _clips["fadout"] = new UiClip(FadeOut, PoseOut).AtEnd(enterMenu);
        Clicked += EnterGame;
    }

    protected override void Started()
    {
        _start.Look = ButtonLook.Focus;
        _clips.Play("fadin");
    }

    protected override void DisplayFrame()
    {
        base.DisplayFrame();
        if (_namesPad != KeyBar.ShowsPads) _start.Label.Content = $"按 {KeyBar.ConfirmKey} 键点灯";
        _namesPad = KeyBar.ShowsPads;
        _start.Scale = new(1 + 0.015f * MathF.Sin((float)GameHost.I.Clock.Time * 3));
    }

    protected override void ReadKeys(MenuInput keys)
    {
        if (keys.Confirm() | keys.Cancel()) EnterGame();
    }

    private void EnterGame()
    {
        if (IsLeaving) return;
        Leave();
        GlobalAudioCtrl.I?.SFX(UISound.ENTER_GAME);
        _start.Look = ButtonLook.Press;
        _clips.Play("fadout");
    }

    private void PoseIn(float time)
    {
        float shown = Ease.OutCubic.Between(time, 0, FadeIn);
        _front.Alpha = shown;
        (_left.Alpha, _right.Alpha) = (shown, shown);
        _front.Scale = new(1.06f - 0.06f * shown);
    }

    private void PoseOut(float time)
    {
        float gone = Ease.InCubic.Between(time, 0.08f, FadeOut);
        Alpha = 1 - gone;
        _front.Scale = new(1 + 0.15f * gone);
    }
}

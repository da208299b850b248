using Yearlight.App.Kit;
using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>What a game has brought, over the fight that was played: the fighters at the left, a panel beside them, the rewards below.</summary>
public abstract class ResultScreen : MenuScreen
{
    protected const float FadeIn = 0.9f;

    private const float Behind = 0.3f;

    /// <param name="word">The large word above the fighters.</param>
    protected ResultScreen(IReadOnlyList<FighterBaseParam?> fighters, Image word, bool areBeaten = false)
    {
        TakesKeys = false;
        Size = Canvas.Standard;
        Add(new Shade(new Colour(0.03f, 0.03f, 0.1f, 0.5f)) { TakesPointer = true });
        Add(new Image("ring").At(30, 110, 440, 440));
        avatars = Add(new ResultFigures(fighters, areBeaten));
        Add(word.At(24, 60));
        _animator = Add(new UiClips());
    }

    protected UiClips _animator { get; }

    /// <summary>The fighters at the window's lower edge.</summary>
    protected ResultFigures avatars { get; }

    protected abstract UiNode Panel { get; }

    protected abstract UiNode Rewards { get; }

    /// <summary>The fight goes on behind it, slowly.</summary>
    protected static void Show(ResultScreen screen)
    {
        GlobalUI.I?.SetTouchInputEnable(false);
        GameCtrl.I?.UICtrl?.hideBar(animate: false);
        GameUtils.fixTimeScale = new Fix64(Behind);
        Canvas.Show(screen, UiOrder.Screen + 1);
        GameCtrl.I?.cameraCtrl?.SetOffset(0.5f, 0.8f);
    }

    protected override void Started() => _animator.Play("fadin");

    protected override void Destroyed()
    {
        GameUtils.fixTimeScale = Fix64.One;
        base.Destroyed();
    }

    protected virtual void Pose(float time)
    {
        avatars.Enter(time);
        float come = Ease.OutCubic.Between(time, 0.1f, 0.5f), below = Ease.OutCubic.Between(time, 0.25f, 0.65f);
        (Panel.Alpha, Rewards.Alpha) = (come, below);
        Panel.At(560 + 60 * (1 - come), 40);
        Rewards.At(60 * (1 - below), 470);
    }
}

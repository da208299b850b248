using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;

namespace Yearlight.App.Results;

/// <summary>Ghost and experience of an arcade game, each several times as much for a video, and the button that leads on.</summary>
internal sealed class RewardRow : FocusBtnScroller
{
    private readonly MissionRewardBtn moreMoneyBtn, moreExpBtn;
    private readonly FocusBtnData _wayOn;
    private readonly string _question;
    private readonly Action _goOn;

    /// <param name="isPaid">Whether the player has both already, without a video.</param>
    /// <param name="question">Put to who goes on without having taken anything more.</param>
    public RewardRow(int ghost, int exp, bool isPaid, FocusBtnData wayOn, string question, Action goOn)
    {
        (_wayOn, _question, _goOn) = (wayOn, question, goOn);
        direction = Direction.Horizontal;
        Size = new(Canvas.Standard.X, 190);
        moreMoneyBtn = Content.Add(new RewardCard(RewardType.Ghost, ghost, isPaid).At(560, 6)).Button;
        moreExpBtn = Content.Add(new RewardCard(RewardType.Exp, exp, isPaid).At(792, 6)).Button;
        Content.Add(new FocusBtnImg(wayOn.label, wayOn.value, "l").At(1020, 90, 190, 64));
    }

    /// <summary>From now on something can be chosen. A reward that is still there comes first: who only confirms takes it, and then goes on.</summary>
    public void Open()
    {
        onBtnSelect += Select;
        moreMoneyBtn.Rewarded += FocusWayOn;
        moreExpBtn.Rewarded += FocusWayOn;
        FocusWayOn();
        if (MissionRewardBtn.IsOffered) FocusPrev();
    }

    public void ReadKeys(MenuInput keys)
    {
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm();
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left) Step(FocusPrev);
        if (right) Step(FocusNext);
        if (confirm) SelectFocused();
    }

    /// <summary>Pays plainly what was not taken for a video; true when there was something.</summary>
    public bool PayRest() => moreMoneyBtn.RewardBasic() | moreExpBtn.RewardBasic();

    /// <summary>Passes what has paid: there is nothing more to press.</summary>
    private void Step(Action move)
    {
        do move(); while (GetCurrentFocuseBtn() is MissionRewardBtn { isRewarded: true });
    }

    private void FocusWayOn() => Focus(_wayOn.value);

    private void Select(FocusBtnData? data)
    {
        if (data?.value != _wayOn.value) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (moreMoneyBtn.isRewarded || moreExpBtn.isRewarded || !MissionRewardBtn.IsOffered) _goOn();
        else DialogManager.I?.Confirm(_question, _goOn, defaultSelectYes: false);
    }
}

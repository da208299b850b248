using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;
using Yearlight.Player.Activities.Idle;
using Yearlight.Ui.Activities.Ads;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>All small gifts in one place: what gathers by itself, what a video brings, and the way to the level of who watches many.</summary>
public sealed class GiftsUI : ActivityDialog
{
    private const float Left = 50, Top = 96, Step = 224;

    private readonly FocusBtnImg _earlier, _levels;

    public GiftsUI() : base(970, 440, "灯下小礼")
    {
        PointedBtn[] cards = [new RewardBtnUI(), new AdRewardBtn(RewardType.Exp), new AdRewardBtn(RewardType.Ghost), new TicketBtnUI()];
        for (int i = 0; i < cards.Length; i++) Items.Content.Add(cards[i].At(Left + i * Step, Top));
        _earlier = Items.Content.Add(new FocusBtnImg("提前领取", "EARLIER", "s", icon: "video").At(Left + 4, 352, 190, 40));
        _levels = Items.Content.Add(new FocusBtnImg("观灯等级", "LEVELS", "s", icon: "sign").At(Left + 3 * Step + 4, 352, 190, 40));
        _earlier.onSelect += _ => HookRewardService.I.TryChooseReward();
        _levels.onSelect += static _ => DialogManager.I?.ShowDialog("vip");
    }

    public override void BeforeShow() => Items.Focus(0);

    public override void render()
    {
        bool isWaiting = !HookRewardService.I.CanClaimReward();
        if (_earlier.ActiveSelf == isWaiting) return;
        _earlier.ActiveSelf = isWaiting;
        if (!isWaiting && _earlier.HasFocus) Items.Focus(0);
    }
}

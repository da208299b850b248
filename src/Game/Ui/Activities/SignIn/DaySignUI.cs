using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Ui.Activities.Gifts;

namespace Yearlight.Ui.Activities.SignIn;

/// <summary>The gifts of each day after the seven lamps.</summary>
public sealed class DaySignUI() : GiftChoiceUI("每日点灯")
{
    private const int Cells = 3;

    private DateTime _drawn;

    /// <summary>Drawn once a day, so that closing and opening brings no other ones.</summary>
    private List<RewardVO> rewards = [];

    protected override IReadOnlyList<RewardVO> Gifts
    {
        get
        {
            if (_drawn != GameHost.I.Clock.LocalNow.Date) initRewards();
            return rewards;
        }
    }

    protected override void TakeOne(int place) => Take([rewards[place]]);

    protected override void TakeAll() => RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_SIGN_GETALL, () => Take(rewards));

    private void initRewards()
    {
        _drawn = GameHost.I.Clock.LocalNow.Date;
        rewards = [.. Enumerable.Range(0, Cells).Select(static _ => Roll(ListUtils.Random))];
    }

    private static RewardVO Roll(Random random) => random.Next(100) switch
    {
        < 30 => new RewardVO(RewardType.TryTicket, random.Next(1, 3)),
        <= 64 => new RewardVO(RewardType.Exp, random.Next(3500, 7000)),
        _ => new RewardVO(RewardType.Ghost, random.Next(1500, 3000)),
    };

    private void Take(List<RewardVO> taken)
    {
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        Day7Track.Pay(taken);
        Close();
    }
}

using Yearlight.Data.Player;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Activities.SignIn;

/// <summary>The first seven lamps. A new day of the track begins every 24 hours after the first one was lit.</summary>
public static class Day7Track
{
    public const int Days = 7;

    private const int LastCounted = 10;

    /// <summary>The last lamp burns: from now on each day has a gift instead.</summary>
    public static bool IsFinished => Saved.singDay7[Days - 1];

    /// <summary>Days since the player last signed in, with their fraction.</summary>
    public static double SinceLastSign => (GameHost.I.Clock.LocalNow - Saved.LastSignDate).TotalDays;

    /// <summary>There is a lamp to light, or a gift to take.</summary>
    public static bool IsReady => IsFinished ? SinceLastSign >= 1 : CurrentDay <= Days && StateOf(CurrentDay) == SignState.Available;

    private static ActivitySaveVO Saved
    {
        get
        {
            ActivitySaveVO saved = PlayerCtrl.I.playerModel.activitySaveVO;
            saved.ForgetFuture();               // the clock may have been put back
            return saved;
        }
    }

    private static int CurrentDay =>
        Saved.singDay7[0] ? Math.Clamp((int)(GameHost.I.Clock.LocalNow - Saved.FirstSignDate).TotalDays + 1, 1, LastCounted) : 1;

    /// <param name="day">1 to 7.</param>
    public static SignState StateOf(int day)
    {
        int today = CurrentDay;
        if (day > today) return SignState.Wait;
        if (Saved.singDay7[day - 1]) return SignState.Claimed;
        if (day == Days && Saved.singDay7.Take(Days - 1).Contains(false)) return SignState.Wait;
        return day == today ? SignState.Available : SignState.Makeup;
    }

    /// <summary>Lights a lamp, once.</summary>
    public static void Sign(int day, RewardVO reward)
    {
        if (Saved.singDay7[day - 1]) return;
        Saved.singDay7[day - 1] = true;
        if (day == 1) Saved.FirstSignDate = GameHost.I.Clock.LocalNow;
        Pay([reward]);
    }

    /// <summary>The gifts of a day after the seven.</summary>
    public static void Pay(IReadOnlyList<RewardVO> rewards)
    {
        Saved.LastSignDate = GameHost.I.Clock.LocalNow;
        RewardCtrl.I.GetReward(rewards, new RewardOptions { saveOnSucc = false });
        GameSaver.SavePlayerData();
    }
}

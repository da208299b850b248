using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Activities.SignIn;

/// <summary>Signing in by count: once a day, each time for the next reward of a list.</summary>
public sealed class SignInCtrl
{
    private SignInVO? signInVO;

    private SignInCtrl() { }

    public static SignInCtrl I => GameHost.I.Own(static () => new SignInCtrl());

    private static List<RewardVO> Rewards => GlobalModel.I.signInSetting.rewards;

    /// <summary>Takes the profile's record; an older game kept one beside it.</summary>
    public void LoadSave()
    {
        SignInVO ofPlayer = PlayerCtrl.I.playerModel.signInVO;
        signInVO = ofPlayer.signTimes > 0 ? ofPlayer : SaveUtil.Load<SignInVO>(SaveUtil.SaveType.ACTIVITY_SIGN_IN) ?? ofPlayer;
    }

    public int GetSignTimes() => signInVO?.signTimes ?? 0;

    public bool AllowSignIn() => signInVO != null && signInVO.signTimes < Rewards.Count && signInVO.lastSignTime.Date != Day.Today;

    public void Sign()
    {
        if (!AllowSignIn()) return;
        RewardVO reward = Rewards[signInVO!.signTimes++];
        signInVO.lastSignTime = GameHost.I.Clock.LocalNow;
        SignInVO ofPlayer = PlayerCtrl.I.playerModel.signInVO;
        (ofPlayer.signTimes, ofPlayer.lastSignTime) = (signInVO.signTimes, signInVO.lastSignTime);
        RewardCtrl.I.GetReward(reward);
    }
}

namespace Yearlight.Player.Activities.OnlineBuffs;

/// <summary>Words around the day's buffs.</summary>
public static class OLRewardConst
{
    /// <summary>What is made better.</summary>
    public enum RewardType
    {
        None = 0,
        Fighter = 1,
        Fuzhu = 2,
        Ghost = 3,
        Exp = 4,
        Energy = 5,
        Ticket = 6,
    }
}

namespace Yearlight.Player.Profile;

/// <summary>The profile as it is stored, on this machine or with the account. What is null says nothing.</summary>
public sealed class PlayerSaveVO
{
    /// <summary>Records up to this version are understood.</summary>
    public const int SAVE_VERSION = 130;

    public string? nickName { get; set; }
    public long exp { get; set; }
    public int ghost { get; set; }
    public int jewel { get; set; }
    public int tryTicket { get; set; }
    public int OlEnergy { get; set; }
    public PlayerMissionVO? mission { get; set; }
    public PlayerStatisticsVO? statistics { get; set; }
    public List<string>? unLockFighterIds { get; set; }
    public List<string>? unLockFZIds { get; set; }
    public List<string>? unLockMapIds { get; set; }
    public OtherSaveVO? otherSave { get; set; }
    public ActivitySaveVO? activitySaveVO { get; set; }
    public OLDailyBuffLv? oLDailyBuffLv { get; set; }
    public ChallengeSaveData? challengeData { get; set; }
    public SignInVO? signInVO { get; set; }

    /// <summary>Unix time in milliseconds.</summary>
    public long saveTime { get; set; }

    public int saveVersion { get; set; }
}

using Yearlight.Engine;
using Yearlight.Engine.Events;

namespace Yearlight.Player.Profile;

/// <summary>Everything the game remembers of its player. Values that screens show tell them when they change.</summary>
public sealed class PlayerModel
{
    public const int maxLevel = LevelCurve.MaxLevel;

    private const int MostTickets = 99, MostOlEnergy = 999, FirstOlEnergy = 6, LevelsForOneOlEnergy = 3;
    private const string TooNew = "加载存档失败：存档是更新的版本保存的，无法在当前版本读取或存储，请升级游戏版本";

    private long _exp, _savedAt;

    public string nickName { get; set; } = "";

    /// <summary>Follows from the experience.</summary>
    public int level { get; private set; } = 1;

    /// <summary>All that was ever earned.</summary>
    public long exp
    {
        get => _exp;
        set
        {
            _exp = value;
            UpdateLevel();
            UIEvent.dispatch(UIEventType.EXP_UPDATE);
        }
    }

    /// <summary>The currency that fights pay.</summary>
    public int ghost
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            UIEvent.dispatch(UIEventType.GHOST_UPDATE);
        }
    }

    public int jewel
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            UIEvent.dispatch(UIEventType.JEWEL_UPDATE);
        }
    }

    public int tryTicket
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, MostTickets);
            UIEvent.dispatch(UIEventType.TRY_TICKET_UPDATE);
        }
    }

    /// <summary>What online fights use up. A reward may lift it above <see cref="OlEnergyMax"/> for a while.</summary>
    public int OlEnergy
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, MostOlEnergy);
            UIEvent.dispatch(UIEventType.OL_ENERGY_UPDATE);
        }
    }

    public PlayerMissionVO mission { get; private set; } = new();
    public PlayerStatisticsVO statistics { get; private set; } = new();
    public List<string> unLockFighterIds { get; private set; } = [];
    public List<string> unLockFZIds { get; private set; } = [];
    public List<string> unLockMapIds { get; private set; } = [];
    public OtherSaveVO otherSave { get; private set; } = new();
    public ActivitySaveVO activitySaveVO { get; private set; } = new();
    public SignInVO signInVO { get; private set; } = new();
    public OLDailyBuffLv oLDailyBuffLv { get; private set; } = new();
    public ChallengeSaveData challengeData { get; private set; } = new();

    /// <summary>The total experience at which the present level ends.</summary>
    public long nextExp => LevelCurve.EndOf(level);

    /// <summary>How much of the present level is done.</summary>
    public float expPercent
    {
        get
        {
            long start = LevelCurve.EndOf(level - 1);
            return (exp - start) / (float)(nextExp - start);
        }
    }

    public int OlEnergyMax => (GameHost.Current?.Find<IOnlineBuffs>()?.GetTmpEnergy() ?? 0) + level / LevelsForOneOlEnergy + FirstOlEnergy;

    /// <summary>The record to be written. It shares its parts with the profile, so write it before the profile changes again.</summary>
    public PlayerSaveVO GetSave()
    {
        otherSave.Stamp();
        // Of two saves the later one holds, and the clocks of a player's machines may differ.
        _savedAt = Math.Max(GameHost.I.Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds(), _savedAt + 1);
        return new PlayerSaveVO
        {
            nickName = nickName,
            exp = exp,
            ghost = ghost,
            jewel = jewel,
            tryTicket = tryTicket,
            OlEnergy = OlEnergy,
            mission = mission,
            statistics = statistics,
            unLockFighterIds = unLockFighterIds,
            unLockFZIds = unLockFZIds,
            unLockMapIds = unLockMapIds,
            otherSave = otherSave,
            activitySaveVO = activitySaveVO,
            oLDailyBuffLv = oLDailyBuffLv,
            challengeData = challengeData,
            signInVO = signInVO,
            saveTime = _savedAt,
            saveVersion = PlayerSaveVO.SAVE_VERSION,
        };
    }

    /// <summary>Takes over a record; what it lacks stays as it is. One of a newer game is refused and changes nothing.</summary>
    public LoadSaveResult LoadSave(PlayerSaveVO save)
    {
        if (save.saveVersion > PlayerSaveVO.SAVE_VERSION)
        {
            Log.Error("无法兼容新版本的存档");
            return LoadSaveResult.fail(TooNew);
        }
        _savedAt = save.saveTime;
        exp = save.exp;
        ghost = save.ghost;
        jewel = save.jewel;
        tryTicket = save.tryTicket;
        OlEnergy = save.OlEnergy;
        if (!string.IsNullOrEmpty(save.nickName)) nickName = save.nickName;
        mission = save.mission ?? mission;
        statistics = save.statistics ?? statistics;
        unLockFighterIds = save.unLockFighterIds ?? unLockFighterIds;
        unLockFZIds = save.unLockFZIds ?? unLockFZIds;
        unLockMapIds = save.unLockMapIds ?? unLockMapIds;
        otherSave = save.otherSave ?? otherSave;
        if (save.saveTime > 0) otherSave.saveTime = LocalTimeOf(save.saveTime);
        activitySaveVO = save.activitySaveVO ?? activitySaveVO;
        signInVO = save.signInVO ?? signInVO;
        oLDailyBuffLv = save.oLDailyBuffLv ?? oLDailyBuffLv;
        challengeData = save.challengeData ?? challengeData;
        otherSave.ForgetFuture();
        activitySaveVO.ForgetFuture();
        UpdateLevel();
        return LoadSaveResult.success();
    }

    /// <summary>Gives back the online energy of the time that has passed, up to the maximum.</summary>
    public void updateOlEnergy()
    {
        DateTime now = GameHost.I.Clock.LocalNow;
        otherSave.ForgetFuture();
        double minutes = (now - otherSave.lastRecoverOLEnergyTime).TotalMinutes;
        if (minutes < GameConst.OL_ENERGY_RECOVER_MINUTES) return;
        OlEnergy = Math.Min(OlEnergy + (int)minutes / GameConst.OL_ENERGY_RECOVER_MINUTES, OlEnergyMax);
        otherSave.lastRecoverOLEnergyTime = now;
    }

    /// <summary>The fighter that was played most; before the first fight, the one everybody begins with.</summary>
    public FighterStatisticsVO getMostUseFighter() =>
        statistics.fighterStatistics.MaxBy(fighter => fighter.useCount) ?? new FighterStatisticsVO { fighterId = "raskel" };

    /// <summary>Who comes to the last level has all of its experience at once, and never more.</summary>
    private void UpdateLevel()
    {
        int before = level;
        level = LevelCurve.LevelAt(_exp);
        if (level == maxLevel && _exp > LevelCurve.EndOf(before)) _exp = LevelCurve.EndOf(maxLevel);
    }

    private static DateTime LocalTimeOf(long unixMilliseconds) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds(unixMilliseconds), GameHost.I.Clock.Wall.LocalTimeZone).DateTime;
}

using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player.Activities.OnlineBuffs;

/// <summary>The day's buffs for online play: one video brings them all, each further one raises one of them.</summary>
public sealed partial class OLRewardService : IOnlineBuffs
{
    private const int FreeFighters = 5, FreeAssists = 4;

    private OLRewardService() { }

    public static OLRewardService Instance => GameHost.I.Own(static () => new OLRewardService());

    /// <summary>What today offers.</summary>
    public OLDailyBuffVO dailyBuffVO { get; private set; } = new();

    /// <summary>How far the player has raised each kind.</summary>
    public static OLDailyBuffLv Levels => PlayerCtrl.I.playerModel.oLDailyBuffLv;

    /// <summary>Today's buffs have been taken.</summary>
    public static bool IsClaimed => Levels.tmpUnLockFighterLv > 0;

    /// <summary>Takes the day's set, or draws it when the day is new; then the player begins again too.</summary>
    public void InitTodayReward()
    {
        OLDailyBuffVO? saved = SaveUtil.Load<OLDailyBuffVO>(SaveUtil.SaveType.ACTIVITY_OL_BUFF);
        dailyBuffVO = saved?.startTime.Date == Day.Today ? saved : Draw();
        dailyBuffVO.energyPlus = [8, 24, 42];
        dailyBuffVO.expRate = [2, 3, 5];
        dailyBuffVO.ghostRate = [2, 3, 5];
        dailyBuffVO.tickets = [1, 2, 3];
        SaveUtil.Save(SaveUtil.SaveType.ACTIVITY_OL_BUFF, dailyBuffVO);
        if (Levels.startTime.Date != dailyBuffVO.startTime.Date) Levels.Reset();
    }

    /// <summary>The same when the set is not of today.</summary>
    public void AutoCheck()
    {
        if (dailyBuffVO.startTime.Date != Day.Today || dailyBuffVO.expRate.Count == 0) InitTodayReward();
    }

    /// <summary>Gives the player the day's buffs.</summary>
    public void GetTodayReward()
    {
        OLDailyBuffLv levels = Levels;
        levels.Reset();
        (levels.tmpUnLockFighterLv, levels.tmpUnLockFZLv) = (3, 2);
        levels.tmpExpLv = levels.tmpGhostLv = levels.tmpEnergyLv = levels.tmpTicketLv = 1;
        levels.startTime = dailyBuffVO.startTime;
        Give(new RewardVO(RewardType.OlEnergy, dailyBuffVO.energyPlus[0]), new RewardVO(RewardType.TryTicket, dailyBuffVO.tickets[0]));
        GameSaver.SavePlayerData();
    }

    public List<string> GetTmpUnLockFighters() => [.. dailyBuffVO.unLockFighters.Take(Levels.tmpUnLockFighterLv)];

    public List<string> GetTmpUnLockFZs() => [.. dailyBuffVO.unLockFZs.Take(Levels.tmpUnLockFZLv)];

    public bool isTempUnlockFighter(string id, FighterType type) => type switch
    {
        FighterType.FIGHTER => GetTmpUnLockFighters().Contains(id),
        FighterType.FUZHU => GetTmpUnLockFZs().Contains(id),
        _ => false,
    };

    /// <summary>By how much an online fight's experience is multiplied.</summary>
    public int GetTmpExpRate() => getTmpByLv(dailyBuffVO.expRate, Levels.tmpExpLv, 1);

    public int GetTmpGhostRate() => getTmpByLv(dailyBuffVO.ghostRate, Levels.tmpGhostLv, 1);

    public int GetTmpEnergy() => getTmpByLv(dailyBuffVO.energyPlus, Levels.tmpEnergyLv, 0);

    /// <summary>Hands something over at once; the caller saves.</summary>
    private static void Give(params RewardVO[] rewards) => RewardCtrl.I.GetReward(rewards, new RewardOptions { saveOnSucc = false });

    /// <summary>Beyond the last level its value stays.</summary>
    private static int getTmpByLv(List<int> values, int lv, int none) => lv <= 0 || values.Count == 0 ? none : values[Math.Min(lv, values.Count) - 1];

    private static OLDailyBuffVO Draw() => new()
    {
        unLockFighters = GlobalModel.I.lockFighterSetting.GetRandomLockFighters(FighterType.FIGHTER, FreeFighters),
        unLockFZs = GlobalModel.I.lockFighterSetting.GetRandomLockFighters(FighterType.FUZHU, FreeAssists),
    };
}

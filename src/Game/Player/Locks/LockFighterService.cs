using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player.Locks;

/// <summary>Who is locked, and the ways to open him: for one fight with a ticket or a video, or for good with ghost.</summary>
public sealed class LockFighterService : IFighterLocks
{
    private LockFighterService() { }

    public delegate void BuyFighterBack(bool succ);

    public static LockFighterService I => GameHost.I.Own(static () => new LockFighterService());

    /// <summary>Open until the next fight begins.</summary>
    public List<string> tempUnlockFighters { get; } = [];
    public List<string> tempUnlockFZs { get; } = [];

    private static LockFighterSetting Setting => GlobalModel.I.lockFighterSetting;

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    private static bool IsSelectingOnline => GameHost.I.Find<IOnlineSelection>() is { FightersToPick: > 0 };

    /// <summary>A fight begins: what was opened for it locks again.</summary>
    public void Reset()
    {
        tempUnlockFighters.Clear();
        tempUnlockFZs.Clear();
    }

    public bool IsFighterLock(string id, FighterType type, bool includeTemp)
    {
        if (IsFighterIngoreLock(id, type) || !Enum.IsDefined(type)) return false;
        if (PlayerCtrl.I.IsFighterUnlocked(id, type) || (includeTemp && Opened(type).Contains(id))) return false;
        return checkFighterLock(Setting.Rows(type), id);
    }

    /// <summary>Locks hold in the story and online alone; there, today's buffs free some.</summary>
    public bool IsFighterIngoreLock(string id, FighterType type) => IsSelectingOnline
        ? GameHost.I.Find<IOnlineBuffs>()?.isTempUnlockFighter(id, type) == true
        : !GameModes.Current.HasLocks;

    public bool checkFighterLock(List<LockFighterVO> rows, string id) =>
        rows.Exists(row => row.fighterId == id && (row.unLockLv <= 0 || row.unLockLv > Player.level));

    public void TryUnlockFighter(string id, FighterType type, Action<FighterSelectResult> callback)
    {
        if (!IsFighterLock(id, type, includeTemp: true))
        {
            callback(new FighterSelectResult(select: true, unlock: false));
            return;
        }
        if (Setting.GetLockFighter(id, type) is not { } row || DialogManager.I?.GetDialog("unlockFighter") is not IUnlockDialog dialog) return;
        dialog.Ask(row, type, callback);
    }

    /// <summary>Opens somebody for one fight: for a ticket, or a video when there is none.</summary>
    public void TryFighter(LockFighterVO row, FighterType type, Action<FighterSelectResult> callback)
    {
        if (Player.tryTicket <= 0)
        {
            WatchVideoUnlockFighter(row.fighterId, type, callback);
            return;
        }
        Player.tryTicket--;
        Open(row.fighterId, type, callback);
    }

    public void WatchVideoUnlockFighter(string fighterId, FighterType type, Action<FighterSelectResult> callback) =>
        RewardedVideo.Play(IsSelectingOnline ? AnalyticsEvent.AD_VIDEO_TRY_FIGHTER_OL : AnalyticsEvent.AD_VIDEO_TRY_FIGHTER,
            () => Open(fighterId, type, callback),
            () => callback(new FighterSelectResult(select: false, unlock: false)));

    /// <summary>Opens somebody for good, after a question.</summary>
    public void BuyFighter(LockFighterVO? row, FighterType type, BuyFighterBack callback)
    {
        if (row is not { unLockGhost: > 0 }) return;
        if (Player.ghost < row.unLockGhost)
        {
            DialogManager.I?.Alert("战魂不足以解锁人物");
            callback(false);
        }
        else if (DialogManager.I is { IsAsking: false } dialogs)
        {
            dialogs.Confirm($"立即解锁人物？需要消耗{row.unLockGhost}战魂", () => Buy(row, type, callback));
        }
    }

    /// <summary>Everybody who was never locked; nothing when the game has nobody of the kind.</summary>
    public List<string>? getAllNoLockFighters(FighterType type)
    {
        List<string> all = type == FighterType.FUZHU ? GlobalModel.I.fZModel.GetAllFZIds() : GlobalModel.I.fighterModel.getAllFighterIds();
        return all.Count == 0 ? null : all.FindAll(id => Setting.GetLockFighter(id, type) == null);
    }

    private static void Buy(LockFighterVO row, FighterType type, BuyFighterBack callback)
    {
        if (Player.ghost < row.unLockGhost || !Exists(row.fighterId, type)) return;
        Player.ghost -= row.unLockGhost;
        RewardCtrl.I.GetReward(new RewardVO(type == FighterType.FUZHU ? RewardType.Assist : RewardType.Fighter, row.fighterId));
        callback(true);
    }

    /// <summary>Nobody pays for somebody whom the game does not have.</summary>
    private static bool Exists(string id, FighterType type) =>
        type == FighterType.FUZHU ? GlobalModel.I.fZModel.IsExistFighter(id) : GlobalModel.I.fighterModel.IsExistFighter(id);

    private List<string> Opened(FighterType type) => type == FighterType.FUZHU ? tempUnlockFZs : tempUnlockFighters;

    private void Open(string id, FighterType type, Action<FighterSelectResult> callback)
    {
        Opened(type).Add(id);
        callback(new FighterSelectResult(select: true, unlock: true));
    }
}

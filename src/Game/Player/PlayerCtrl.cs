using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player;

/// <summary>The player's profile, for the whole game. Nothing here saves: <see cref="GameSaver.SavePlayerData"/> does.</summary>
public sealed class PlayerCtrl
{
    private PlayerCtrl() { }

    public static PlayerCtrl I => GameHost.I.Own(static () => new PlayerCtrl());

    /// <summary>Ask for it each time: another save brings another profile.</summary>
    public PlayerModel playerModel { get; private set; } = new();

    public PlayerStatisticsCtrl statisticsCtrl { get; } = new();

    /// <summary>The save on this machine is of a newer game. It must not be overwritten.</summary>
    public bool IsLocalSaveTooNew { get; private set; }

    /// <summary>Takes the profile that is saved on this machine, or begins a new one.</summary>
    public void ApplyLocalSaveData()
    {
        bool isSaved = SaveUtil.Holds(SaveUtil.SaveType.PLAYER_DATA);
        PlayerSaveVO? save = SaveUtil.Load<PlayerSaveVO>(SaveUtil.SaveType.PLAYER_DATA);
        if (isSaved && save == null) DialogManager.I?.Alert("无法读取本机存档，原来的内容已保留。\n现在从新的存档开始。");
        IsLocalSaveTooNew = save?.saveVersion > PlayerSaveVO.SAVE_VERSION;
        // Always on a fresh profile: nothing of the one before, such as an account's, may stay in it.
        playerModel = new PlayerModel();
        if (save != null && playerModel.LoadSave(save) is { isSuccess: false, message: { } message }) DialogManager.I?.Alert(message);
        GameEvent.dispatch(GameEventType.AFTER_LOAD_SAVE);
    }

    /// <summary>Begins a new profile.</summary>
    public void ResetSaveData()
    {
        playerModel = new PlayerModel();
        GameEvent.dispatch(GameEventType.AFTER_LOAD_SAVE);
    }

    /// <summary>Whether a level was reached by it.</summary>
    public bool AddExp(int v)
    {
        int before = playerModel.level;
        playerModel.exp += v;
        if (playerModel.level <= before) return false;
        Log.Info("Level Up !!!");
        return true;
    }

    public void AddGhost(int v) => playerModel.ghost = (int)Math.Min((long)playerModel.ghost + v, int.MaxValue);

    public void AddTryTicket(int v = 1) => playerModel.tryTicket += v;

    public bool IsFighterUnlocked(string fighterId, FighterType fighterType) => Unlocked(fighterType)?.Contains(fighterId) == true;

    public void UnLockFighter(string fighterId, FighterType fighterType) => AddOnce(Unlocked(fighterType), fighterId);

    public bool IsMapUnlocked(string mapId) => playerModel.unLockMapIds.Contains(mapId);

    public void UnLockMap(string mapId) => AddOnce(playerModel.unLockMapIds, mapId);

    private List<string>? Unlocked(FighterType type) => type switch
    {
        FighterType.FIGHTER => playerModel.unLockFighterIds,
        FighterType.FUZHU => playerModel.unLockFZIds,
        _ => null,
    };

    private static void AddOnce(List<string>? ids, string id)
    {
        if (ids?.Contains(id) == false) ids.Add(id);
    }
}

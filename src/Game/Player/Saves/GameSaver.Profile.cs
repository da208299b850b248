using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Account;

namespace Yearlight.Player.Saves;

public static partial class GameSaver
{
    private const float TipSeconds = 3;

    /// <summary>Takes the settings and the profile of this machine; there are always some afterwards.</summary>
    public static void LoadSave(LoadSaveBack callback)
    {
        LoadSetting();
        PlayerCtrl.I.ApplyLocalSaveData();
        if (SaveUtil.IsBorrowed) DialogManager.I?.Alert("游戏已在另一个窗口中运行，\n这个窗口里的进度不会保存。");
        else if (SaveUtil.Fault != null) SaveTrouble.Tell();
        callback(true);
    }

    /// <summary>The one way to save the player's profile: with his account while he is logged in, else on this machine.</summary>
    public static void SavePlayerData()
    {
        GameEvent.dispatch(GameEventType.BEFORE_SAVE);
        if (OLGameService.I.IsLoggedIn)
        {
            OLGameService.I.saveGame();
            if (SaveUtil.IsBorrowed) TellSaved();
            return;
        }
        if (PlayerCtrl.I.IsLocalSaveTooNew)
        {
            Log.Error("The save on this machine is of a newer game: it is not overwritten.");
            PlayerNews.I.Tell(static dialogs => dialogs.Alert("存档失败", "本机存档来自更新的游戏版本，请升级游戏后再存档。", null));
            return;
        }
        if (!SaveUtil.Save(SaveUtil.SaveType.PLAYER_DATA, PlayerCtrl.I.playerModel.GetSave()))
        {
            SaveTrouble.Tell();
            return;
        }
        SaveTrouble.IsOver();
        GameEvent.dispatch(GameEventType.AFTER_SAVE);
        TellSaved();
    }

    private static void TellSaved() => DialogManager.I?.SuccessTip(SaveUtil.IsBorrowed ? "这个窗口不保存进度" : "存档成功", TipSeconds);
}

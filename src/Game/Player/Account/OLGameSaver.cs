using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// Agrees with the account of a logged-in player which save holds, and saves his profile there from then on.
/// A save of the account that could not be read is never written over.
/// </summary>
public sealed class OLGameSaver(OLGameService service, OLRequest requests, UnsentSaves unsent, SaveSender sender)
{
    /// <summary>Above it, the service refuses the save for good.</summary>
    private const int LastOrdinaryCode = 5000;

    /// <summary>How the game stands to the account's save.</summary>
    public enum SaveStatus
    {
        UNSET = 0,
        LOADED = 1,

        /// <summary>The account's save is damaged.</summary>
        CRASHED = 2,

        /// <summary>The save of this machine did not reach the account.</summary>
        SYNC_FAIL = 3,

        /// <summary>The account's save is of a newer game.</summary>
        OTHER_ERROR = 4,
    }

    public SaveStatus Status { get; private set; }

    public string? SaveStatusErrorMsg { get; private set; }

    /// <summary>Takes the account's save for the profile; an account without one gets that of this machine.</summary>
    public async Task ApplyGameSave(string? saveString)
    {
        initGameSaver(SaveStatus.UNSET);
        PlayerCtrl.I.ResetSaveData();
        if (NewerOnThisMachine(saveString) is { } newer)
        {
            Apply(newer);
            if (Status == SaveStatus.LOADED) sender.Send(newer);
        }
        else if (string.IsNullOrEmpty(saveString))
        {
            await TrySyncLocalSave();
        }
        else
        {
            Apply(saveString);
        }
    }

    /// <summary>Gives the account the save of this machine.</summary>
    public async Task TrySyncLocalSave()
    {
        if (SaveUtil.Load<PlayerSaveVO>(SaveUtil.SaveType.PLAYER_DATA) is not { } local)
        {
            Log.Warning("同步存档失败：本地存档不存在");
            initGameSaver(SaveStatus.LOADED);
            return;
        }
        // A newer game's record would lose on the way what this one does not know of.
        if (new PlayerModel().LoadSave(local) is { isSuccess: false } refusal)
        {
            Refuse(refusal.message);
            return;
        }
        if (SaveUtil.getSaveString(local) is not { } text) return;
        RequestAnswer<string> answer = await requests.syncLocalSave(text);
        if (answer.success)
        {
            Log.Info("OL 本地存档上传成功!");
            PlayerCtrl.I.ResetSaveData();
            Apply(text);
        }
        else if (answer.code > LastOrdinaryCode)
        {
            Log.Warning($"OL 本地存档上传失败，错误码：{answer.code}，错误信息：{answer.message}");
            await GiveupSyncLocalSave();
        }
        else
        {
            FailSync("本地存档自动同步失败", answer.message);
        }
    }

    /// <summary>The account goes on with its own save; only one that has none begins with a new profile.</summary>
    public async Task GiveupSyncLocalSave()
    {
        RequestAnswer<string> answer = await requests.loadGame();
        if (!answer.success)
        {
            FailSync("线上存档读取失败", answer.message);
            return;
        }
        PlayerCtrl.I.ResetSaveData();
        if (string.IsNullOrEmpty(answer.result)) initGameSaver(SaveStatus.LOADED);
        else Apply(answer.result);
    }

    /// <summary>Sends the present profile to the account, or tells the player why it can't be. A second copy of the game would undo what the first one sends.</summary>
    public void SaveGame()
    {
        if (!service.IsLoggedIn || SaveUtil.IsBorrowed) return;
        if (Status != SaveStatus.LOADED) PlayerNews.I.Tell(TellWhyNot);
        else if (SaveUtil.getSaveString(PlayerCtrl.I.playerModel.GetSave()) is { } text) sender.Send(text);
    }

    /// <summary>Logged out: the profile is that of this machine again.</summary>
    public void ClearAndUseLocal()
    {
        sender.Forget();
        PlayerCtrl.I.ApplyLocalSaveData();
    }

    /// <summary>What the account never got. If the account has gone on elsewhere since, it is forgotten.</summary>
    private string? NewerOnThisMachine(string? saveString)
    {
        if (unsent.Find(service.AccountName) is not { } kept) return null;
        long? here = SavedAt(kept), there = string.IsNullOrEmpty(saveString) ? long.MinValue : SavedAt(saveString);
        if (there >= here) unsent.Forget(service.AccountName);          // a damaged save is neither older nor newer than another
        return there < here ? kept : null;
    }

    private static long? SavedAt(string saveString) => SaveUtil.parseSaveObject<PlayerSaveVO>(saveString)?.saveTime;

    private void Apply(string saveString)
    {
        Log.Info("存档加载中...");
        try
        {
            PlayerSaveVO save = SaveUtil.parseSaveObject<PlayerSaveVO>(saveString) ?? throw new InvalidDataException("The text holds no profile.");
            if (PlayerCtrl.I.playerModel.LoadSave(save) is { isSuccess: false } refusal)
            {
                Refuse(refusal.message);
                return;
            }
        }
        catch (Exception failure)
        {
            Log.Error("存档反序列化失败", failure);
            Status = SaveStatus.CRASHED;
            PlayerNews.I.Tell(dialogs => dialogs.Alert("存档数据损坏，请进行重新登录，如果多次失败，请联系管理人员。", service.reLogin));
            return;
        }
        if (service.SelfInfo?.nickname is { Length: > 0 } name) PlayerCtrl.I.playerModel.nickName = name;
        Log.Info("存档加载成功");
        initGameSaver(SaveStatus.LOADED);
        GameEvent.dispatch(GameEventType.AFTER_LOAD_SAVE);
    }

    private void Refuse(string? message)
    {
        Status = SaveStatus.OTHER_ERROR;
        SaveStatusErrorMsg = message;
        PlayerNews.I.Tell(dialogs => dialogs.Alert(message ?? ""));
    }

    private void FailSync(string what, string? why)
    {
        Status = SaveStatus.SYNC_FAIL;
        if (why != null) PlayerNews.I.Tell(dialogs => ShowSyncError(dialogs, $"{what} \n 错误信息：{why}"));
    }

    private void TellWhyNot(DialogManager dialogs)
    {
        switch (Status)
        {
            case SaveStatus.UNSET:
                dialogs.Confirm("存档数据异常，请重新登录后再次尝试。", service.reLogin);
                break;
            case SaveStatus.CRASHED:
                dialogs.Alert("线上存档数据损坏，无法进行保存操作，请重新登录。如果多次失败，请联系管理人员。", service.reLogin);
                break;
            case SaveStatus.SYNC_FAIL:
                ShowSyncError(dialogs, "本地存档自动同步失败");
                break;
            case SaveStatus.OTHER_ERROR:
                dialogs.Alert(SaveStatusErrorMsg ?? "加载存档数据时发生了异常，不能进行保存操作。请重新登录后再次尝试。");
                break;
        }
    }

    private static void ShowSyncError(DialogManager dialogs, string message)
    {
        if (dialogs.GetDialog("syncSaveError") is not SyncSaveErrDialog dialog) return;
        dialog.SetMessage(message);
        dialogs.ShowDialog(dialog);
    }

    private void initGameSaver(SaveStatus status)
    {
        Status = status;
        sender.Begin();
    }
}

using System.Collections;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// Keeps the profile of a logged-in player with his account. Saves are gathered: the newest one goes out, then there is a pause.
/// Until the service has it, it lies on this machine. A save of the account that could not be read is never written over.
/// </summary>
public sealed class OLGameSaver(OLGameService service, OLRequest requests, UnsentSaves unsent)
{
    /// <summary>Seconds between two looks at what waits, and how many looks pass after a save and after a failed one.</summary>
    private const double TICK_INTERVAL = 1;
    private const int COOLDOWN_AFTER_SAVE = 10, CooldownAfterFailure = 30;

    /// <summary>Above it, the service refuses the save for good.</summary>
    private const int LastOrdinaryCode = 5000;

    private const float TipSeconds = 3;

    private static readonly TimeSpan LastChance = TimeSpan.FromSeconds(3);

    /// <summary>The newest save that the account has not confirmed.</summary>
    private string? _pendingSaveData;

    private bool _isKept, _isSending, _isFailureTold, _tickerEnable;
    private int _cooldownRemaining;
    private Routine? _ticker;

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

    private string Account => service.SelfInfo?.account ?? service.LoginCache?.account ?? "";

    /// <summary>Takes the account's save for the profile; an account without one gets that of this machine.</summary>
    public async Task ApplyGameSave(string? saveString)
    {
        initGameSaver(SaveStatus.UNSET);
        PlayerCtrl.I.ResetSaveData();
        if (NewerOnThisMachine(saveString) is { } newer)
        {
            Apply(newer);
            if (Status == SaveStatus.LOADED) (_pendingSaveData, _isKept) = (newer, true);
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

    /// <summary>Lets the present profile wait for the next sending, in place of any older one.</summary>
    public void SaveGame()
    {
        if (!service.IsLoggedIn) return;
        switch (Status)
        {
            case SaveStatus.LOADED:
                if (SaveUtil.getSaveString(PlayerCtrl.I.playerModel.GetSave()) is not { } text) return;
                _isKept = unsent.Keep(Account, text);
                _pendingSaveData = text;
                break;
            case SaveStatus.UNSET:
                DialogManager.I?.Confirm("存档数据异常，请重新登录后再次尝试。", service.reLogin);
                break;
            case SaveStatus.CRASHED:
                DialogManager.I?.Alert("线上存档数据损坏，无法进行保存操作，请重新登录。如果多次失败，请联系管理人员。", service.reLogin);
                break;
            case SaveStatus.SYNC_FAIL:
                ShowSyncError("本地存档自动同步失败");
                break;
            case SaveStatus.OTHER_ERROR:
                DialogManager.I?.Alert(SaveStatusErrorMsg ?? "加载存档数据时发生了异常，不能进行保存操作。请重新登录后再次尝试。");
                break;
        }
    }

    /// <summary>The same at once, for a player who was told that it had failed and asks for another try.</summary>
    public void TryAgain()
    {
        _isFailureTold = false;
        _cooldownRemaining = 0;
        SaveGame();
    }

    /// <summary>Sends what has not reached the account yet.</summary>
    public async Task BeforeLogout()
    {
        _tickerEnable = false;
        await requests.requestUtil.WhenIdle();
        if (_pendingSaveData is not { } text) return;
        RequestAnswer<string> answer = await requests.saveGame(text);
        if (answer.success)
        {
            Log.Info("登出前存档已同步");
            OnReceived(text);
        }
        else
        {
            Log.Warning($"登出前存档同步失败: {answer.message}，继续登出");
        }
    }

    /// <summary>The game ends: the same, but the player does not wait long for it.</summary>
    public void BeforeQuit()
    {
        if (!service.IsLoggedIn || _pendingSaveData is not { } text) return;
        bool isAlone = !_isSending;                 // else an older save may still arrive after this one
        if (requests.SaveGameAndWait(text, LastChance) && isAlone) OnReceived(text);
    }

    /// <summary>Logged out: the profile is that of this machine again. What the account never got waits for its next login.</summary>
    public void ClearAndUseLocal()
    {
        Forget();
        PlayerCtrl.I.ApplyLocalSaveData();
    }

    /// <summary>What the account never got, unless it has gone on elsewhere since. A damaged save is neither older nor newer than another.</summary>
    private string? NewerOnThisMachine(string? saveString)
    {
        if (unsent.Find(Account) is not { } kept) return null;
        return string.IsNullOrEmpty(saveString) || SavedAt(saveString) < SavedAt(kept) ? kept : null;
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
            DialogManager.I?.Alert("存档数据损坏，请进行重新登录，如果多次失败，请联系管理人员。", service.reLogin);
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
        DialogManager.I?.Alert(message ?? "");
    }

    private void FailSync(string what, string? why)
    {
        Status = SaveStatus.SYNC_FAIL;
        if (why != null) ShowSyncError($"{what} \n 错误信息：{why}");
    }

    private static void ShowSyncError(string message)
    {
        if (DialogManager.I?.GetDialog("syncSaveError") is not SyncSaveErrDialog dialog) return;
        dialog.SetMessage(message);
        DialogManager.I.ShowDialog(dialog);
    }

    /// <summary>The account has this save. A newer one may wait already.</summary>
    private void OnReceived(string text)
    {
        if (_pendingSaveData != text) return;
        _pendingSaveData = null;
        unsent.Forget(Account);
    }

    private void Forget()
    {
        _pendingSaveData = null;
        _isSending = _isFailureTold = false;
        _cooldownRemaining = 0;
    }

    /// <summary>Nothing waits; from now on, what is saved goes out if the status allows it.</summary>
    private void initGameSaver(SaveStatus status)
    {
        Forget();
        Status = status;
        _tickerEnable = true;
        if (_ticker is not { IsDone: false }) _ticker = GameHost.I.Routines.Start(null, SaveTicker());
    }

    private IEnumerator SaveTicker()
    {
        while (_tickerEnable)
        {
            yield return Wait.Seconds(TICK_INTERVAL);
            if (_isSending) continue;
            if (_cooldownRemaining > 0) _cooldownRemaining--;
            else if (CanSend) DoSendSave().Report("Saving to the account");
        }
    }

    private bool CanSend => _tickerEnable && _pendingSaveData != null && service.IsLoggedIn && Status == SaveStatus.LOADED && !requests.requestUtil.isRequesting;

    private async Task DoSendSave()
    {
        string text = _pendingSaveData!;
        _isSending = true;
        RequestAnswer<string> answer = await requests.saveGame(text);
        if (!_isSending) return;                // logged out meanwhile
        _isSending = false;
        if (answer.success) OnSent(text);
        else if (answer.IsLoginExpired) _tickerEnable = false;      // the player has been told, and the next login begins anew
        else OnSendFailed(answer.message);
    }

    private void OnSent(string text)
    {
        Log.Info("OL 存档成功");
        OnReceived(text);
        _isFailureTold = false;
        _cooldownRemaining = COOLDOWN_AFTER_SAVE;
        DialogManager.I?.SuccessTip("存档成功", TipSeconds);
        GameEvent.dispatch(GameEventType.AFTER_SAVE);
    }

    /// <summary>The save goes on waiting and tries again by itself. The player is told once, not every half a minute.</summary>
    private void OnSendFailed(string? message)
    {
        _cooldownRemaining = CooldownAfterFailure;
        if (_isFailureTold || DialogManager.I?.GetDialog("saveError") is not SaveErrDialog dialog) return;
        _isFailureTold = true;
        dialog.SetMessage("存档失败：" + message, _isKept);
        DialogManager.I.ShowDialog(dialog);
    }
}

using System.Collections;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Events;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// Keeps the profile of a logged-in player with his account. Saves are gathered: the newest one goes out, then there is a pause.
/// A save of the account that could not be read is never written over.
/// </summary>
public sealed class OLGameSaver(OLGameService service, OLRequest requests)
{
    /// <summary>Seconds between two looks at what waits, and how many looks pass after a save.</summary>
    private const double TICK_INTERVAL = 1;
    private const int COOLDOWN_AFTER_SAVE = 10;

    /// <summary>Above it, the service refuses the save for good.</summary>
    private const int LastOrdinaryCode = 5000;

    private const float TipSeconds = 3;

    private static readonly TimeSpan LastChance = TimeSpan.FromSeconds(3);

    private string? _pendingSaveData, _account;

    /// <summary>What an account still lacked when its login ended, as when the login had expired.</summary>
    private (string Account, string Text)? _leftOver;

    private bool _isSending, _lastSendFailed, _tickerEnable;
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

    /// <summary>Takes the account's save for the profile; an account without one gets that of this machine.</summary>
    public async Task ApplyGameSave(string? saveString)
    {
        initGameSaver(SaveStatus.UNSET);
        PlayerCtrl.I.ResetSaveData();
        if (TakeLeftOver(saveString) is { } newer)
        {
            Apply(newer);
            if (Status == SaveStatus.LOADED) _pendingSaveData = newer;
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
            GiveupSyncLocalSave();
        }
        else
        {
            Status = SaveStatus.SYNC_FAIL;
            if (answer.message != null) ShowSyncError("本地存档自动同步失败 \n 错误信息：" + answer.message);
        }
    }

    /// <summary>The account begins with a new profile.</summary>
    public void GiveupSyncLocalSave()
    {
        PlayerCtrl.I.ResetSaveData();
        initGameSaver(SaveStatus.LOADED);
    }

    /// <summary>Lets the present profile wait for the next sending, in place of any older one.</summary>
    public void SaveGame()
    {
        if (!service.IsLoggedIn) return;
        switch (Status)
        {
            case SaveStatus.LOADED:
                _pendingSaveData = ProfileText();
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

    /// <summary>Sends what has not reached the account yet.</summary>
    public async Task BeforeLogout()
    {
        _tickerEnable = false;
        await requests.requestUtil.WhenIdle();
        if (Unsent() is not { } text) return;
        RequestAnswer<string> answer = await requests.saveGame(text);
        if (answer.success)
        {
            Log.Info("登出前存档已同步");
            Forget();
        }
        else
        {
            Log.Warning($"登出前存档同步失败: {answer.message}，继续登出");
        }
    }

    /// <summary>The game ends: the same, but the player does not wait long for it.</summary>
    public void BeforeQuit()
    {
        if (service.IsLoggedIn && Unsent() is { } text) requests.SaveGameAndWait(text, LastChance);
        Forget();
    }

    /// <summary>Logged out: the profile is that of this machine again. What the account never got waits for its next login.</summary>
    public void ClearAndUseLocal()
    {
        if (_account != null && Unsent() is { } text) _leftOver = (_account, text);
        Forget();
        PlayerCtrl.I.ApplyLocalSaveData();
    }

    /// <summary>The left-over save of the account that logs in, unless the account has gone on elsewhere since.</summary>
    private string? TakeLeftOver(string? saveString)
    {
        if (_leftOver is not var (account, text) || account != _account) return null;
        _leftOver = null;
        if (string.IsNullOrEmpty(saveString)) return text;
        return SavedAt(saveString) < SavedAt(text) ? text : null;
    }

    /// <summary>Nothing for a damaged save, which is neither older nor newer than another.</summary>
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

    private static void ShowSyncError(string message)
    {
        if (DialogManager.I?.GetDialog("syncSaveError") is not SyncSaveErrDialog dialog) return;
        dialog.SetMessage(message);
        DialogManager.I.ShowDialog(dialog);
    }

    private static string? ProfileText() => SaveUtil.getSaveString(PlayerCtrl.I.playerModel.GetSave());

    /// <summary>What the account still lacks, if anything; nothing while its own save is not the profile's.</summary>
    private string? Unsent() => Status != SaveStatus.LOADED ? null : _pendingSaveData ?? (_isSending || _lastSendFailed ? ProfileText() : null);

    private void Forget()
    {
        _pendingSaveData = null;
        _isSending = _lastSendFailed = false;
        _cooldownRemaining = 0;
    }

    /// <summary>Nothing waits; from now on, what is saved goes out if the status allows it.</summary>
    private void initGameSaver(SaveStatus status)
    {
        Forget();
        _account = service.SelfInfo?.account;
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
        _pendingSaveData = null;
        _isSending = true;
        RequestAnswer<string> answer = await requests.saveGame(text);
        if (!_isSending) return;                // logged out meanwhile
        _isSending = false;
        _lastSendFailed = !answer.success;
        if (answer.success)
        {
            Log.Info("OL 存档成功");
            _cooldownRemaining = COOLDOWN_AFTER_SAVE;
            DialogManager.I?.SuccessTip("存档成功", TipSeconds);
            GameEvent.dispatch(GameEventType.AFTER_SAVE);
        }
        else if (answer.message != null && DialogManager.I?.GetDialog("saveError") is SaveErrDialog dialog)
        {
            dialog.SetMessage("存档失败：" + answer.message);
            DialogManager.I.ShowDialog(dialog);
        }
    }
}

using System.Collections;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Player.Account;

/// <summary>
/// Brings saves to the account. They are gathered: the newest one goes out, then there is a pause.
/// Until the service has it, it lies on this machine.
/// </summary>
public sealed class SaveSender(OLGameService service, OLRequest requests, UnsentSaves unsent)
{
    /// <summary>Seconds between two looks at what waits, and how many looks pass after a save and after a failed one.</summary>
    private const double TICK_INTERVAL = 1;
    private const int COOLDOWN_AFTER_SAVE = 10, CooldownAfterFailure = 30;

    private const float TipSeconds = 3;

    private static readonly TimeSpan LastChance = TimeSpan.FromSeconds(3);

    /// <summary>The newest save that the account has not confirmed.</summary>
    private string? _pendingSaveData;

    private bool _isKept, _isSending, _isUnheard, _isFailureTold, _tickerEnable;
    private int _cooldownRemaining;
    private Routine? _ticker;

    /// <summary>The service did not answer the last time. What it lacks is safe here, so nobody need wait for it.</summary>
    public bool IsServiceAway => _isUnheard && _isKept;

    private bool CanSend => _tickerEnable && _pendingSaveData != null && service.IsLoggedIn && !requests.requestUtil.isRequesting;

    /// <summary>Nothing waits; from now on, what comes goes out.</summary>
    public void Begin()
    {
        bool isRunning = _ticker is { IsDone: false };
        Log.Info($"initGameSaver :: {isRunning}");
        Forget();
        _tickerEnable = true;
        if (!isRunning) _ticker = GameHost.I.Routines.Start(null, SaveTicker());
    }

    /// <summary>Lets a save wait for the next sending, in place of any older one.</summary>
    public void Send(string text)
    {
        _isKept = unsent.Keep(service.AccountName, text);
        _pendingSaveData = text;
    }

    /// <summary>The next sending comes at once, for a player who was told that the last one had failed.</summary>
    public void TryAgain()
    {
        _isFailureTold = false;
        _cooldownRemaining = 0;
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

    /// <summary>Nothing goes out any more. What the account never got waits on this machine for its next login.</summary>
    public void Forget()
    {
        _pendingSaveData = null;
        _isSending = _isUnheard = _isFailureTold = _tickerEnable = false;
        _cooldownRemaining = 0;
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

    private async Task DoSendSave()
    {
        string text = _pendingSaveData!;
        _isSending = true;
        RequestAnswer<string> answer = await requests.saveGame(text);
        if (!_isSending) return;                // logged out meanwhile
        _isSending = false;
        _isUnheard = answer.IsFromElsewhere;
        if (answer.success) OnSent(text);
        else if (answer.IsLoginExpired) _tickerEnable = false;      // the player is told, and the next login begins anew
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

    /// <summary>The account has this save. A newer one may wait already.</summary>
    private void OnReceived(string text)
    {
        if (_pendingSaveData != text) return;
        _pendingSaveData = null;
        unsent.Forget(service.AccountName);
    }

    /// <summary>The save goes on waiting and tries again by itself. The player is told once, not every half a minute.</summary>
    private void OnSendFailed(string? message)
    {
        _cooldownRemaining = CooldownAfterFailure;
        if (_isFailureTold) return;
        _isFailureTold = true;
        PlayerNews.I.Tell(dialogs =>
        {
            if (!_isFailureTold || dialogs.GetDialog("saveError") is not SaveErrDialog dialog) return;      // it has arrived after all
            dialog.SetMessage("存档失败：" + message, _isKept);
            dialogs.ShowDialog(dialog);
        });
    }
}

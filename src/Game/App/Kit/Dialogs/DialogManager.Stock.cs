namespace Yearlight.App.Kit.Dialogs;

public sealed partial class DialogManager
{
    private readonly AlertDialog? _alertDialog;
    private readonly ConfirmDialog? _confirmDialog;
    private readonly PromptDialog? _promptDialog;
    private readonly List<AlertParamVO> _alertQueue = [];
    private readonly List<ConfirmParamVO> _confirmQueue = [];

    /// <summary>A question waits for its yes or no.</summary>
    public bool IsAsking => _confirmDialog != null && IsShowingDialog(_confirmDialog);

    /// <summary>A message or a question comes as soon as one has closed.</summary>
    private bool HasWaiting => _alertQueue.Count + _confirmQueue.Count > 0;

    /// <summary>Shows a message, or lets it wait while another one is open.</summary>
    public void Alert(AlertParamVO param)
    {
        if (_alertDialog == null)
        {
            Log.Warning("alertDialog is null");
            return;
        }
        // A message that still shrinks ends with its own parameters, before it takes the new ones.
        if (!IsShowingDialog(_alertDialog)) FinishAnimation(_alertDialog);
        if (IsShowingDialog(_alertDialog))
        {
            _alertQueue.Add(param);
            return;
        }
        _alertDialog.param = param;
        ShowDialog(_alertDialog);
    }

    public void Alert(string message, Action? handler = null) => Alert(new AlertParamVO(message, handler));

    public void Alert(string title, string message, Action? handler) => Alert(new AlertParamVO(title, message, handler));

    /// <summary>Asks yes or no, or lets the question wait while another one is open.</summary>
    public void Confirm(ConfirmParamVO param)
    {
        if (_confirmDialog == null)
        {
            Log.Warning("confirmDialog is null");
            return;
        }
        if (!IsShowingDialog(_confirmDialog)) FinishAnimation(_confirmDialog);
        if (IsShowingDialog(_confirmDialog))
        {
            _confirmQueue.Add(param);
            return;
        }
        _confirmDialog.param = param;
        ShowDialog(_confirmDialog);
    }

    public void Confirm(string message, Action? onConfirm, Action? onCancel = null, bool defaultSelectYes = true) =>
        Confirm(new ConfirmParamVO(message, onConfirm, onCancel) { defaultSelectYes = defaultSelectYes });

    /// <summary>Asks for a text. An open prompt keeps its text and answers the new question.</summary>
    public void Prompt(PromptParamVO param)
    {
        if (_promptDialog == null)
        {
            Log.Warning("promptDialog is null");
            return;
        }
        _promptDialog.param = param;
        ShowDialog(_promptDialog);
    }

    public void Prompt(string tip, PromptDialog.PromptHandler? handler, string title = "提示", string? defaultValue = "") =>
        Prompt(new PromptParamVO { tip = tip, handler = handler, title = title, defaultValue = defaultValue });

    /// <param name="invokeCloseHandler">False: who waits for the closing hears nothing of this one.</param>
    public void CloseAlert(bool invokeCloseHandler)
    {
        if (_alertDialog == null) return;
        _alertDialog.invokeCloseHandle = invokeCloseHandler;
        _alertDialog.Close();
    }

    /// <summary>Closes the question without an answer.</summary>
    public void CloseConfirm() => _confirmDialog?.Close();

    /// <summary>The screen that they belong to is gone: all dialogs close without an answer, but for messages.</summary>
    public void CloseAllButAlerts()
    {
        _confirmQueue.Clear();
        foreach (DialogBase dialog in _showingDialogs.FindAll(dialog => dialog != _alertDialog)) dialog.Close();
        UpdateShade();                      // between two questions there was none to close
    }

    /// <summary>After each closing the newest waiting question and the newest waiting message get their turn.</summary>
    private void ServeQueues()
    {
        if (_confirmQueue.Count > 0)
        {
            ConfirmParamVO next = _confirmQueue[^1];
            Confirm(next);
            _confirmQueue.Remove(next);
        }
        if (_alertQueue.Count > 0)
        {
            AlertParamVO next = _alertQueue[^1];
            Alert(next);
            _alertQueue.Remove(next);
        }
    }
}

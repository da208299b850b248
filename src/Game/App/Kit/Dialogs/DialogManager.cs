using Yearlight.App.Kit.Overlays;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>
/// Every dialog of the game: shown by id on a stack, of which only the top one is in sight, before a shade. The stock ones for
/// messages, questions and typed answers are always at hand; messages and questions that come while one is open wait for their turn.
/// </summary>
public sealed partial class DialogManager : UiNode
{
    private const float OpenTime = 0.15f, CloseTime = 0.1f, Shrunk = 0.1f, ShadeCover = 0.72f;

    private readonly Dictionary<string, Func<DialogBase>> _makers = [];
    private readonly Dictionary<string, DialogBase> _dialogs = [];
    private readonly List<DialogBase> _showingDialogs = [];
    private readonly Dictionary<DialogBase, Tween> _dialogTweens = [];

    /// <summary>The lines that were typed in when a dialog opened over them.</summary>
    private readonly Dictionary<DialogBase, TextField> _interrupted = [];

    private readonly GlobalSuccTip _tip;
    private readonly Image _shade;
    private (DialogBase? Dialog, TextField? Line) _hintsFor;
    private KeyBar? _hints;

    /// <param name="tip">Shows short successes.</param>
    public DialogManager(GlobalSuccTip tip)
    {
        _tip = tip;
        Fills = true;
        _shade = Add(new Image(UiPainter.White, 0, 0) { TakesPointer = true, Colour = Theme.Current.Colour("night") }.Filling().Hidden());
        if (I is { Exists: true })
        {
            Log.Warning("DialogManager 是单例组件，不能重复调用！");
            return;
        }
        I = this;
        _alertDialog = Stock(new AlertDialog());
        _confirmDialog = Stock(new ConfirmDialog());
        _promptDialog = Stock(new PromptDialog());
    }

    public static DialogManager? I { get; private set; }

    /// <summary>Makes a dialog known by its id; it is built when it is first shown.</summary>
    public void Register(string id, Func<DialogBase> make) => _makers[id] = make;

    public DialogBase? GetDialog(string id)
    {
        if (_dialogs.TryGetValue(id, out DialogBase? known)) return known;
        if (_makers.TryGetValue(id, out Func<DialogBase>? make)) return _dialogs[id] = Stock(make());
        Log.Warning($"Dialog :: {id} 不存在！");
        return null;
    }

    public DialogBase? ShowDialog(string id) => ShowDialog(GetDialog(id));

    public DialogBase? ShowDialog(DialogBase? dialog)
    {
        if (dialog == null)
        {
            Log.Warning("dialog is null！");
            return null;
        }
        FinishAnimation(dialog);
        if (_showingDialogs.Contains(dialog))
        {
            Raise(dialog);
            if (_showingDialogs[^1] is var top && !IsMoving(top)) Activate(top);
            return dialog;
        }
        TakeKeys(dialog);
        if (!_shade.ActiveSelf) DrawShade();
        _showingDialogs.Add(dialog);
        Raise(dialog);
        dialog.ActiveSelf = true;
        dialog.BeforeShow();
        dialog.onClose = CloseDialog;
        Open(dialog);
        return dialog;
    }

    /// <summary>Also while one message makes room for the next: nothing else comes or takes keys between them.</summary>
    public bool IsShowingDialog() => _showingDialogs.Count > 0 || HasWaiting;

    public bool IsShowingDialog(DialogBase dialog) => _showingDialogs.Contains(dialog);

    public void SuccessTip(string message, float duration = 1.5f) => _tip.Show(message, duration);

    public void CloseTopDialog() => _showingDialogs.LastOrDefault()?.Close();

    /// <summary>Takes all dialogs out of sight, as for setting the on-screen controls. They stay open.</summary>
    public void HideAllDialogs() => SetVisible(false);

    public void ResumeAllDialogs() => SetVisible(true);

    protected override void DisplayFrame()
    {
        ShowHints(_showingDialogs.LastOrDefault(static dialog => dialog.ActiveSelf));
        float step = GameHost.I.Clock.DisplayDelta / OpenTime;
        for (int i = 0; i < _showingDialogs.Count; i++)
            _showingDialogs[i].Alpha = Math.Clamp(_showingDialogs[i].Alpha + (i == _showingDialogs.Count - 1 ? step : -step), 0, 1);
    }

    protected override void Destroyed()
    {
        if (I == this) I = null;
    }

    /// <summary>What lies in front also has the keys. An open message alone hears them, so nothing comes to lie over it.</summary>
    private void Raise(DialogBase dialog)
    {
        _showingDialogs.Remove(dialog);
        _showingDialogs.Add(dialog);
        _shade.MoveToFront();
        dialog.MoveToFront();
        _hints?.MoveToFront();
        if (_alertDialog != null && dialog != _alertDialog && IsShowingDialog(_alertDialog)) Raise(_alertDialog);
    }

    private T Stock<T>(T dialog) where T : DialogBase => Add(dialog).Hidden();

    /// <summary>It comes softly, unless the dialog before still shrinks: then it has not been seen to go.</summary>
    private void DrawShade()
    {
        bool follows = _dialogTweens.Values.Any(static tween => tween.IsRunning);
        (_shade.ActiveSelf, _shade.Alpha) = (true, follows ? ShadeCover : 0);
        _shade.FadeTo(ShadeCover, OpenTime);
    }

    private void UpdateShade() => _shade.ActiveSelf = HasWaiting || _showingDialogs.Exists(static dialog => dialog.ActiveSelf);

    private void Open(DialogBase dialog)
    {
        (dialog.Scale, dialog.Alpha) = (new(Shrunk), 1);
        _dialogTweens[dialog] = dialog.ScaleTo(1, OpenTime).With(Ease.OutBack).OnEnd(() =>
        {
            if (_showingDialogs[^1] is var top && !IsMoving(top)) Activate(top);
            dialog.AfterShow();
            if (_showingDialogs[^1] is var above && above != dialog) EndTypingBelow(above);
        });
    }

    private void CloseDialog(DialogBase dialog)
    {
        if (!_showingDialogs.Contains(dialog)) return;
        FinishAnimation(dialog);
        if (_showingDialogs.LastOrDefault() == dialog) UiHost.I.EndTyping();
        if (!_showingDialogs.Remove(dialog)) return;         // closed by its own opening
        dialog.isActive = false;
        UpdateShade();
        if (_showingDialogs.Count > 0) Raise(_showingDialogs[^1]);
        dialog.MoveToFront();               // it shrinks before the one that comes back
        dialog.BeforeClose();
        _dialogTweens[dialog] = dialog.ScaleTo(Shrunk, CloseTime).OnEnd(() => AfterClose(dialog));
    }

    /// <summary>What is pressed from now on is meant for this dialog: neither a line below it nor the dialog around that hears it.</summary>
    private void TakeKeys(DialogBase dialog)
    {
        EndTypingBelow(dialog);
        foreach (DialogBase below in _showingDialogs) below.isActive = false;
    }

    private void EndTypingBelow(DialogBase dialog)
    {
        if (UiHost.I.EndTyping() is { } line) _interrupted[dialog] = line;
    }

    private void AfterClose(DialogBase dialog)
    {
        if (_interrupted.Remove(dialog, out TextField? line) && line.IsActive) line.BeginTyping();
        try
        {
            dialog.AfterClose();
        }
        finally                 // whoever waits gets his turn also when a close handler fails: until then the screen is covered and deaf
        {
            // The handler may have opened the same dialog again.
            if (!_showingDialogs.Contains(dialog)) dialog.ActiveSelf = false;
            if (_showingDialogs.LastOrDefault() is { } top && !IsMoving(top)) Activate(top);
            ServeQueues();
        }
    }

    private void Activate(DialogBase top)
    {
        foreach (DialogBase dialog in _showingDialogs) dialog.isActive = dialog == top;
    }

    private bool IsMoving(DialogBase dialog) => _dialogTweens.TryGetValue(dialog, out Tween? tween) && tween.IsRunning;

    /// <summary>Whatever still opens or closes is at its end now, with all that follows from it.</summary>
    private void FinishAnimation(DialogBase dialog)
    {
        if (_dialogTweens.TryGetValue(dialog, out Tween? tween)) tween.Complete();
    }

    private void SetVisible(bool visible)
    {
        _shade.ActiveSelf = visible && _showingDialogs.Count > 0;
        foreach (DialogBase dialog in _showingDialogs) dialog.ActiveSelf = visible;
    }

    /// <summary>A dialog's keys do something else while one of its lines is typed in.</summary>
    private void ShowHints(DialogBase? top)
    {
        TextField? line = UiHost.I.Typing;
        if (_hintsFor == (top, line)) return;
        _hintsFor = (top, line);
        _hints?.Destroy();
        _hints = top == null ? null : Add(new KeyBar(top.KeyHints) { CoversAnother = true });
    }
}

using Yearlight.Ui.Online;

namespace Yearlight.Ui.Account;

/// <summary>A named line of a form. Enter leads to the next one.</summary>
public sealed class FormField : UiNode
{
    private readonly TypingBtn _line;

    public FormField(FocusPlane buttons, string name, string hint = "")
    {
        Size = new(480, 52);
        Add(new Text(name, "label", "lamp").At(0, 26));
        _line = Add(buttons.Add(new TypingBtn(hint, "button")).At(84, 0, 396, 52));
    }

    public TextField Input => _line.Field;

    public string Content
    {
        get => Input.Content;
        set => Input.Content = value;
    }

    public void BeginTyping()
    {
        _line.CallFocus();
        Input.BeginTyping();
    }

    /// <summary>The next one begins in the next frame: it would take the same Enter for its own.</summary>
    public FormField Then(FormField next)
    {
        Input.Submitted += () => GameHost.I.MainThread.Post(() =>
        {
            next._line.CallFocus();
            next.Input.HasFocus = true;
        });
        return next;
    }
}

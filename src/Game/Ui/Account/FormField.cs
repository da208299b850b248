namespace Yearlight.Ui.Account;

/// <summary>A named line of a form. Enter leads to the next one.</summary>
public sealed class FormField : UiNode
{
    public FormField(string name, string hint = "")
    {
        Size = new(480, 52);
        Add(new Text(name, "label", "lamp").At(0, 26));
        Input = Add(new TextField(hint).At(84, 0, 396, 52));
    }

    public TextField Input { get; }

    public string Content
    {
        get => Input.Content;
        set => Input.Content = value;
    }

    /// <summary>The next one begins in the next frame: it would take the same Enter for its own.</summary>
    public FormField Then(FormField next)
    {
        Input.Submitted += () => GameHost.I.MainThread.Post(() => next.Input.HasFocus = true);
        return next;
    }
}

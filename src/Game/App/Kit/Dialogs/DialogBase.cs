using Yearlight.Engine.Models;
using Yearlight.Input.Menus;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>A panel over everything else. Only the topmost one, fully open, takes keys.</summary>
public abstract class DialogBase : UiNode
{
    /// <summary>Room for the lamp above the frame, and for the title in it.</summary>
    private const float LampWidth = 76, LampRise = 54, TitleY = 52;

    private readonly Text _title;
    private MenuInput? _keys;

    /// <param name="title">Empty for dialogs without one.</param>
    protected DialogBase(float width, float height, string title = "")
    {
        this.Sized(width, height).Middle();
        Add(new Image("dialog").Filling());
        Add(new Image("dialog-lamp").At(width / 2 - LampWidth / 2, -LampRise));
        _title = Add(new Text(title, "heading", "lamp", 0.5f).At(width / 2, TitleY));
        TakesPointer = true;
    }

    public delegate void DialogCloseHandler(DialogBase dialog);

    /// <summary>How the dialog closes; the manager sets it each time it shows the dialog.</summary>
    public DialogCloseHandler? onClose { get; set; }

    /// <summary>Topmost and fully open.</summary>
    public bool isActive { get; set; }

    /// <summary>The keys that the strip at the lower edge names while the dialog is on top.</summary>
    public virtual (MenuKey Key, string What)[] KeyHints => [(MenuKey.Confirm, "确定")];

    public string Title
    {
        get => _title.Content;
        set => _title.Content = value;
    }

    /// <summary>Player 2's keys act too: either of two friends may have opened it in a paused fight.</summary>
    protected virtual bool IsForBoth => false;

    /// <summary>Player 1's keys, from the first showing on.</summary>
    protected MenuInput menuInput => _keys ??= new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1);

    public void Close() => onClose?.Invoke(this);

    /// <summary>Has another title until the service has answered, which may take a while.</summary>
    public async Task While(string waiting, Task answer)
    {
        string title = Title;
        Title = waiting;
        try
        {
            await answer;
        }
        finally
        {
            if (Title == waiting) Title = title;
        }
    }

    public async Task<T> While<T>(string waiting, Task<T> answer)
    {
        await While(waiting, (Task)answer);
        return await answer;
    }

    /// <summary>Each display frame while active.</summary>
    public virtual void render() { }

    /// <summary>The same, for asking keys.</summary>
    public virtual void renderInput() { }

    /// <summary>Before the dialog opens.</summary>
    public virtual void BeforeShow() { }

    /// <summary>Once it is fully open.</summary>
    public virtual void AfterShow()
    {
        menuInput.enable = true;
        if (IsForBoth) menuInput.ShareWithPlayer2();
    }

    /// <summary>The dialog begins to close.</summary>
    public virtual void BeforeClose()
    {
        _keys?.SpendAnswer();
        _keys?.enable = false;
    }

    /// <summary>The dialog has shrunk away.</summary>
    public virtual void AfterClose() { }

    protected override void DisplayFrame()
    {
        if (!isActive) return;
        render();
        if (_keys != null) renderInput();
    }

    protected override void Destroyed() => _keys?.Destroy();

    /// <summary>Resizes the dialog around its middle; the lamp and the title stay at its upper edge.</summary>
    protected void SetHeight(float height) => Size = Size with { Y = height };

    /// <summary>The key for leaving, and Escape.</summary>
    protected static bool IsCancelled(MenuInput keys) => keys.Cancel() | keys.Exit();
}

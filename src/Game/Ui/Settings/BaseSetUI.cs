namespace Yearlight.Ui.Settings;

/// <summary>Edits the value of a setting, by keys and by the pointer.</summary>
public abstract class BaseSetUI : UiNode
{
    public delegate void SetValueChangeHandler(object value);

    /// <summary>The player has changed the value.</summary>
    public event SetValueChangeHandler? onValueChange;

    /// <summary>Shows a value and tells nobody.</summary>
    public abstract void setValue(object? value);

    public abstract void Previous();

    public abstract void Next();

    /// <summary>The key for confirming was pressed on the row.</summary>
    public virtual void Confirm() { }

    protected void changeValue(object value) => onValueChange?.Invoke(value);

    protected override void Destroyed() => onValueChange = null;
}

using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.Kit.Focus;

/// <summary>A button that keys can reach: one of a list, of which one has the focus.</summary>
public abstract class FocusBtnBase : UiNode
{
    private bool _focus;

    protected FocusBtnBase() => TakesPointer = true;

    public delegate void FocusHandler(FocusBtnBase btn);

    public delegate bool BeofreValueChangeHandler(FocusBtnData? data);

    public delegate void ValueChangeHandler(FocusBtnData? data);

    public delegate void SelectHandler(FocusBtnData? data);

    /// <summary>The button asks for the focus.</summary>
    public event FocusHandler? onFocus;

    /// <summary>Asked before a value changes; without listener the answer is no.</summary>
    public event BeofreValueChangeHandler? beforeValueChange;

    public event ValueChangeHandler? onValueChange;

    public event SelectHandler? onSelect;

    public FocusBtnData? Data { get; private set; }

    public bool HasFocus => _focus;

    public void SetFocus(bool v)
    {
        if (v == _focus) return;
        _focus = v;
        UpdateByFocus(v);
    }

    /// <summary>The pointer brings the focus, and it sounds as when a key does.</summary>
    protected void TakeFocus()
    {
        if (HasFocus) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        CallFocus();
    }

    /// <summary>Redraws the button with or without the focus.</summary>
    protected virtual void UpdateByFocus(bool v) { }

    public virtual void SetData(FocusBtnData? data) => Data = data;

    public FocusBtnData? GetData() => Data;

    public string? GetValue() => Data?.value;

    public virtual void CallFocus() => onFocus?.Invoke(this);

    /// <summary>Chooses the button.</summary>
    public virtual void CallSelect() => onSelect?.Invoke(Data);

    public bool CallBeforeValueChange() => beforeValueChange?.Invoke(Data) ?? false;

    public void CallValueChange() => onValueChange?.Invoke(Data);

    protected override void Destroyed()
    {
        (onFocus, beforeValueChange, onValueChange, onSelect) = (null, null, null, null);
        Data = null;
    }
}

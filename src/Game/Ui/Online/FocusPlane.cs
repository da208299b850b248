using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.Ui.Online;

/// <summary>The focus among buttons that lie anywhere on a screen: a key takes it to the nearest one on its way.</summary>
public sealed class FocusPlane
{
    private readonly List<FocusBtnBase> _btns = [];
    private FocusBtnBase? _focused;

    public FocusBtnBase? Focused => _focused is { IsActive: true } ? _focused : null;

    public T Add<T>(T btn) where T : FocusBtnBase
    {
        btn.onFocus += Focus;
        btn.onSelect += static _ => GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        _btns.Add(btn);
        return btn;
    }

    public void Focus(FocusBtnBase? btn)
    {
        if (btn == _focused) return;
        if (_focused is { Exists: true } before) before.SetFocus(false);
        _focused = btn;
        btn?.SetFocus(true);
    }

    /// <summary>To what lies in the same row or column, else to the nearest; upwards and downwards never far aside.</summary>
    public void Move(int right, int up)
    {
        _btns.RemoveAll(static btn => !btn.Exists);
        FocusBtnBase? target = Focused is { } from ? FocusWay.Next(from, _btns, right, up) : _btns.Find(static btn => btn.IsActive);
        if (target == null) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        target.CallFocus();
    }
}

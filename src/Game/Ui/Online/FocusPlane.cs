using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.Ui.Online;

/// <summary>The focus among buttons that lie anywhere on a screen: a key takes it to the nearest one on its way.</summary>
public sealed class FocusPlane
{
    /// <summary>How much a step aside counts against a step ahead. What lies in the same row comes first in any case.</summary>
    private const float Aside = 2, OffMiddle = 0.1f, OtherRow = 10000;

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
        FocusBtnBase? target = Focused is { } from
            ? _btns.Where(btn => btn != from && btn.IsActive).Select(btn => (Btn: btn, Way: Length(from, btn, right, up)))
                .Where(static found => found.Way < float.MaxValue).OrderBy(static found => found.Way).FirstOrDefault().Btn
            : _btns.Find(static btn => btn.IsActive);
        if (target == null) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        target.CallFocus();
    }

    private static float Length(UiNode from, UiNode to, int right, int up)
    {
        Vector2 way = to.CanvasPosition - from.CanvasPosition, reach = (from.Size + to.Size) / 2;
        float ahead = right != 0 ? way.X * right : way.Y * up;
        float off = MathF.Abs(right != 0 ? way.Y : way.X), aside = MathF.Max(0, off - (right != 0 ? reach.Y : reach.X));
        bool isOnWay = ahead > (right != 0 ? reach.X : reach.Y) / 2 && (right != 0 || aside < ahead);
        return isOnWay ? ahead + aside * Aside + off * OffMiddle + (aside > 0 ? OtherRow : 0) : float.MaxValue;
    }
}

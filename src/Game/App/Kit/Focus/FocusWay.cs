namespace Yearlight.App.Kit.Focus;

/// <summary>Finds the button to which a direction key leads, among buttons that lie anywhere.</summary>
public static class FocusWay
{
    /// <summary>How much a step aside counts against a step ahead. What lies in the same row comes first in any case.</summary>
    private const float Aside = 2, OffMiddle = 0.1f, OtherRow = 10000;

    /// <summary>What lies in the same row or column, else the nearest; upwards and downwards never far aside.</summary>
    /// <param name="right">1 to the right, -1 to the left.</param>
    /// <param name="up">1 upwards, -1 downwards.</param>
    public static T? Next<T>(T from, IEnumerable<T> btns, int right, int up) where T : UiNode =>
        btns.Where(btn => btn != from && btn.IsActive).Select(btn => (Btn: btn, Way: Length(from, btn, right, up)))
            .Where(static found => found.Way < float.MaxValue).OrderBy(static found => found.Way).FirstOrDefault().Btn;

    private static float Length(UiNode from, UiNode to, int right, int up)
    {
        Vector2 way = to.CanvasPosition - from.CanvasPosition, reach = (from.Size + to.Size) / 2;
        float ahead = right != 0 ? way.X * right : way.Y * up;
        float off = MathF.Abs(right != 0 ? way.Y : way.X), aside = MathF.Max(0, off - (right != 0 ? reach.Y : reach.X));
        bool isOnWay = ahead > (right != 0 ? reach.X : reach.Y) / 2 && (right != 0 || aside < ahead);
        return isOnWay ? ahead + aside * Aside + off * OffMiddle + (aside > 0 ? OtherRow : 0) : float.MaxValue;
    }
}

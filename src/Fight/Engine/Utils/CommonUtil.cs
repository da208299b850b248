using System.Drawing;

namespace Yearlight.Engine.Utils;

/// <summary>Small helpers for rectangles.</summary>
public static class CommonUtil
{
    /// <summary>What two rectangles share; its width or height is not positive when they do not meet.</summary>
    public static RectangleF GetRectCoincide(RectangleF rectA, RectangleF rectB)
    {
        float x = MathF.Max(rectA.X, rectB.X), y = MathF.Max(rectA.Y, rectB.Y);
        return new RectangleF(x, y, MathF.Min(rectA.X + rectA.Width, rectB.X + rectB.Width) - x,
            MathF.Min(rectA.Y + rectA.Height, rectB.Y + rectB.Height) - y);
    }
}

using System.Drawing;

namespace Yearlight.Engine.Utils;

/// <summary>Small helpers for rectangles and colours.</summary>
public static class CommonUtil
{
    /// <summary>What two rectangles share; its width or height is not positive when they do not meet.</summary>
    public static RectangleF GetRectCoincide(RectangleF rectA, RectangleF rectB)
    {
        float x = MathF.Max(rectA.X, rectB.X), y = MathF.Max(rectA.Y, rectB.Y);
        return new RectangleF(x, y, MathF.Min(rectA.X + rectA.Width, rectB.X + rectB.Width) - x,
            MathF.Min(rectA.Y + rectA.Height, rectB.Y + rectB.Height) - y);
    }

    /// <summary>"#rrggbb" or "#rrggbbaa"; "0" is black, and what cannot be read is clear.</summary>
    public static Colour HexToColor(string hex)
    {
        if (hex == "0") return Colour.Black;
        string digits = hex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
        try
        {
            return Colour.Parse(digits);
        }
        catch (FormatException failure)
        {
            Log.Warning($"convert hex [{digits}] to color failed!");
            Log.Warning(failure.Message);
            return Colour.Clear;
        }
    }
}

using System.Globalization;

namespace Yearlight.Battle.View.Cameras;

/// <summary>Fits the picture to a chosen ratio; what is left of the window stays black.</summary>
public static class ScreenRatio
{
    private static readonly Area Whole = new(0, 0, 1, 1);

    /// <summary>"16:9" and the like. Anything else fills the window.</summary>
    public static Area Viewport(string? ratio, Vector2 screen)
    {
        string[] parts = (ratio ?? "").Split(':');
        if (parts.Length != 2 || !TryRead(parts[0], out float width) || !TryRead(parts[1], out float height) || screen.Y <= 0) return Whole;
        float r = screen.X / screen.Y / (width / height);
        return r < 1 ? new Area(0, (1 - r) / 2, 1, r) : new Area((1 - 1 / r) / 2, 0, 1 / r, 1);
    }

    private static bool TryRead(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && value > 0 && float.IsFinite(value);
}

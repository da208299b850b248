namespace Yearlight.Engine.Settings;

/// <summary>A size of the picture.</summary>
public sealed record ResolutionVO(int width, int height)
{
    /// <summary>As the settings write it: "1280x720".</summary>
    public string name => $"{width}x{height}";

    /// <summary>A part of the screen on which the game stands.</summary>
    public static ResolutionVO BuildByScreenScale(float scale)
    {
        (int width, int height) = ResolutionUtil.Screen();
        return new ResolutionVO(Scaled(width, scale), Scaled(height, scale));
    }

    /// <summary>Reads "1280x720"; nothing for a text that names no size that a screen can have.</summary>
    public static ResolutionVO? Parse(string? text)
    {
        const int Least = 64, Most = 16384;
        string[] sides = text?.Split('x') ?? [];
        if (sides.Length != 2 || !int.TryParse(sides[0], out int width) || !int.TryParse(sides[1], out int height)) return null;
        return width is >= Least and <= Most && height is >= Least and <= Most ? new ResolutionVO(width, height) : null;
    }

    private static int Scaled(int side, float scale) => (int)MathF.Round(side * scale, MidpointRounding.ToEven);
}

namespace Yearlight.ScreenWalk;

/// <summary>A window in which every screen has to look right.</summary>
internal sealed record Shape(string Name, int Width, int Height)
{
    /// <summary>The one for which the layouts are made.</summary>
    public static readonly Shape Usual = new("16x9", 1280, 720);

    /// <summary>From the narrowest to the widest that people have. Each shows the standard layout in its own size.</summary>
    public static readonly Shape[] All = [new("4x3", 1280, 960), new("16x10", 1280, 800), Usual, new("21x9", 1680, 720), new("32x9", 2560, 720)];
}

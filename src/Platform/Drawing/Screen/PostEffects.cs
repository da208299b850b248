namespace Yearlight.Platform.Drawing.Screen;

/// <summary>The effects that can be laid over the whole picture.</summary>
public static class PostEffects
{
    public const string Glare = "glare";
    public const string Dark = "dark";
    public const string Fire = "fire";
    public const string Ice = "ice";
    public const string Water = "water";
    public const string Poison = "poison";
    public const string Inverted = "inverted";
    public const string Illusion = "illusion";
    public const string Explosion = "explosion";
    public const string Blood = "blood";
    public const string Dizzy = "dizzy";
    public const string Blur = "blur";
    public const string MotionBlur = "motion-blur";
    public const string BrokenGlass = "broken-glass";
    public const string Power = "power";
    public const string Television = "television";
    public const string Pixelate = "pixelate";
    public const string Flow = "flow";

    public static readonly IReadOnlyList<string> All =
    [
        Glare, Dark, Fire, Ice, Water, Poison, Inverted, Illusion, Explosion,
        Blood, Dizzy, Blur, MotionBlur, BrokenGlass, Power, Television, Pixelate, Flow,
    ];
}

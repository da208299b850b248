namespace Yearlight.Platform.Drawing;

/// <summary>The looks that come with the engine layer. A renderer without a material is drawn plainly.</summary>
public static class Materials
{
    /// <summary>The whole shape in one colour: hit flashes, steel, a trail of a solid colour.</summary>
    public static Material Flash(Colour colour, float strength = 1) => new Material("flash").Set("Tone", colour).Set("Strength", strength);

    /// <summary>Shades move towards a colour while light and dark stay: fire, ice, poison and the other buffs.</summary>
    public static Material Tint(Colour colour, float strength = 0.6f) => new Material("tint").Set("Tone", colour).Set("Strength", strength);

    public static Material Inverted() => new("inverted");

    public static Material Dark(float strength = 0.7f) => new Material("dark").Set("Strength", strength);

    /// <summary>Smeared over a length in units of the picture's pixels.</summary>
    public static Material Blur(float pixels = 3) => new Material("blur").Set("Reach", pixels);

    public static Material MotionBlur(float pixels = 14) => new Material("motion-blur").Set("Reach", pixels);

    /// <summary>The look of a name in data files, with the parameters that its shader takes when none are set.</summary>
    public static Material Named(string shader) => shader switch
    {
        "flash" => Flash(Colour.White),
        "tint" => Tint(Colour.White),
        "dark" => Dark(),
        "blur" => Blur(),
        "motion-blur" => MotionBlur(),
        _ => new Material(shader),
    };
}

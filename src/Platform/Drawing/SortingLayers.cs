namespace Yearlight.Platform.Drawing;

/// <summary>Named planes of the picture, from back to front. A layer's id is its place in the list.</summary>
public static class SortingLayers
{
    private static readonly string[] Names =
        ["backdrop", "stage_back", "effect_background", "shadow", "effect_back", "fighter", "effect_front", "stage_front", "cover"];

    /// <summary>Full-screen pictures behind everything.</summary>
    public static readonly int Backdrop = Id("backdrop");

    public static readonly int StageBack = Id("stage_back");

    /// <summary>Full-screen effects that hide the stage but no fighter.</summary>
    public static readonly int EffectBackground = Id("effect_background");

    public static readonly int Shadow = Id("shadow");

    public static readonly int EffectBack = Id("effect_back");

    /// <summary>Fighters, their helpers and bullets, and the effects that overlap with them by order.</summary>
    public static readonly int Fighter = Id("fighter");

    public static readonly int EffectFront = Id("effect_front");

    public static readonly int StageFront = Id("stage_front");

    /// <summary>Flashes and darkness before everything of the fight.</summary>
    public static readonly int Cover = Id("cover");

    public static int Id(string name) => Array.IndexOf(Names, name) is >= 0 and var id ? id
        : throw new ArgumentException($"No sorting layer is called \"{name}\"; there are {string.Join(", ", Names)}.");
}

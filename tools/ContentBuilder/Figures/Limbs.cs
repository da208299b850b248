namespace Yearlight.ContentBuilder.Figures;

/// <summary>Names of bones that exist twice; data files name them without a side to mean both.</summary>
public static class Limbs
{
    public static bool IsPaired(string bone) => bone is "arm" or "fore" or "hand" or "thigh" or "shin" or "foot" or "toe";
}

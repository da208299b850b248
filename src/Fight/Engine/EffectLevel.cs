namespace Yearlight.Engine;

/// <summary>The values of the setting for the amount of effects.</summary>
public static class EffectLevel
{
    public const string VERY_LOW = "VERY_LOW";
    public const string LOW = "LOW";
    public const string MEDIUM = "MEDIUM";
    public const string HIGH = "HIGH";
    public const string VERY_HIGH = "VERY_HIGH";
    public const string BEST = "BEST";
}

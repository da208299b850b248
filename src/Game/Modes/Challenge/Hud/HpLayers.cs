namespace Yearlight.Modes.Challenge.Hud;

/// <summary>A boss's life in layers of 500: how full the upper one is, and how many full ones lie below it.</summary>
public readonly record struct HpLayers(float Fill, int Below)
{
    public const float BAR_HP = 500;

    /// <summary>Exactly whole layers show a full one, not an empty one over it.</summary>
    public static HpLayers Of(float hp)
    {
        float rest = hp % BAR_HP;
        int full = (int)(hp / BAR_HP);
        if (rest > 0) return new HpLayers(rest / BAR_HP, full);
        return full > 0 ? new HpLayers(1, full - 1) : default;
    }
}

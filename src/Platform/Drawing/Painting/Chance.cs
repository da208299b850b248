namespace Yearlight.Platform.Drawing.Painting;

/// <summary>Numbers that look random but are always the same: for scattered things that are drawn by formula.</summary>
internal static class Chance
{
    /// <summary>0 to 1 for the i-th thing; each seed is another property of it.</summary>
    public static float Of(int i, int seed)
    {
        uint bits = (uint)i * 0x9E3779B1u ^ (uint)seed * 0x85EBCA77u;
        bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
        bits = (bits ^ bits >> 12) * 0x297A2D39u;
        return (bits ^ bits >> 15) / (float)uint.MaxValue;
    }
}

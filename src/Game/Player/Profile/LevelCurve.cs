namespace Yearlight.Player.Profile;

/// <summary>How much experience each level takes.</summary>
public static class LevelCurve
{
    public const int MaxLevel = 55;

    private static readonly long[] Ends = AddUp();

    /// <summary>The total experience at which a level ends; 0 for level 0.</summary>
    public static long EndOf(int level) => Ends[level];

    public static int LevelAt(long exp)
    {
        int level = 1;
        while (level < MaxLevel && exp >= Ends[level]) level++;
        return level;
    }

    private static long[] AddUp()
    {
        var ends = new long[MaxLevel + 1];
        for (long level = 1; level <= MaxLevel; level++) ends[level] = ends[level - 1] + 38 * level * level - 12 * level + 486;
        return ends;
    }
}

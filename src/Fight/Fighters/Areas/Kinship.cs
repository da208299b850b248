namespace Yearlight.Fighters.Areas;

/// <summary>Who belongs together and is spared by common attacks.</summary>
internal static class Kinship
{
    public static bool SameTeam(IGameSprite? a, IGameSprite? b) =>
        a != null && b != null && (a == b || (a.getTeam() is { } one && b.getTeam() is { } other && one.id == other.id));

    /// <summary>Somewhere up their lines of owners the two meet.</summary>
    public static bool SameOwner(IGameSprite? a, IGameSprite? b)
    {
        for (IGameSprite? up = a; up != null; up = up.getOwner())
            for (IGameSprite? other = b; other != null; other = other.getOwner())
                if (up == other) return true;
        return false;
    }
}

using Yearlight.Data.Fighters;

namespace Yearlight.Spare.Fighters;

/// <summary>Tells the kind of an action by the name of its clip.</summary>
public static class FighterDefineUtil
{
    /// <summary>The first prefix that fits decides.</summary>
    private static readonly (string Prefix, FighterActionType Type)[] Prefixes =
    [
        ("BS_SP", FighterActionType.BishaSuper),
        ("BS_UP", FighterActionType.BishaUp),
        ("BS_AIR", FighterActionType.BishaAir),
        ("BS", FighterActionType.Bisha),
        ("KJ1", FighterActionType.Skill1),
        ("KJ2", FighterActionType.Skill2),
        ("ZH1", FighterActionType.Zhao1),
        ("ZH2", FighterActionType.Zhao2),
        ("ZH3", FighterActionType.Zhao3),
        ("ZH_AIR", FighterActionType.ZH_Air),
        ("K_AIR", FighterActionType.AttackAir),
    ];

    public static FighterActionType getFighterActionType(Clip? clip) => getFighterActionType(clip?.Name);

    public static FighterActionType getFighterActionType(string? clipName)
    {
        if (string.IsNullOrEmpty(clipName)) return FighterActionType.None;
        foreach ((string prefix, FighterActionType type) in Prefixes)
            if (clipName.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)) return type;
        return FighterActionType.Attack;
    }
}

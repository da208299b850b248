using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Actions;

/// <summary>What a clip's name says about the action: the first prefix that fits decides, whatever the casing.</summary>
public static class ClipNames
{
    private static readonly (string Prefix, FighterActionState State)[] States =
    [
        ("BS_SP", FighterActionState.BISHA_SUPER), ("BS_UP", FighterActionState.BISHA_UP),
        ("BS_AIR", FighterActionState.BISHA_AIR), ("BS", FighterActionState.BISHA),
        ("KJ1", FighterActionState.SKILL_1), ("KJ2", FighterActionState.SKILL_2),
        ("ZH1", FighterActionState.ZHAO_1), ("ZH2", FighterActionState.ZHAO_2), ("ZH3", FighterActionState.ZHAO_3),
        ("ZH_AIR", FighterActionState.ZHAO_AIR),
        ("K1", FighterActionState.ATTACK_1), ("K2", FighterActionState.ATTACK_2), ("K3", FighterActionState.ATTACK_3),
        ("K4", FighterActionState.ATTACK_4), ("K5", FighterActionState.ATTACK_5), ("K6", FighterActionState.ATTACK_6),
        ("K_AIR", FighterActionState.ATTACK_AIR),
    ];

    public static bool TryGetState(string? clip, out FighterActionState state)
    {
        foreach ((string prefix, FighterActionState found) in States)
        {
            if (clip?.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) != true) continue;
            state = found;
            return true;
        }
        state = default;
        return false;
    }
}

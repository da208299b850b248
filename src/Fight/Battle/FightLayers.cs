namespace Yearlight.Battle;

/// <summary>The object layers of a fight, and which of them meet in the simulation.</summary>
public static class FightLayers
{
    /// <summary>A body meets the layers in this order: an attack meets the other one's attack before his body, and clashes.</summary>
    private static readonly string[] Names =
    [
        "", "fighter", "fighter_iscross", "fighter_discross", "fighter_strengh_cross", "area", "body_area", "ai_area",
        "map_ban", "map_back", "map_front", "map_bg",
    ];

    private static readonly (string, string)[] Meetings =
    [
        ("area", "area"), ("area", "body_area"), ("ai_area", "body_area"),
        ("fighter", "fighter"),
        ("fighter_discross", "fighter"), ("fighter_discross", "fighter_iscross"), ("fighter_discross", "fighter_discross"),
        ("fighter", "map_ban"), ("fighter_iscross", "map_ban"), ("fighter_discross", "map_ban"), ("fighter_strengh_cross", "map_ban"),
    ];

    /// <summary>Has to run before the first body of a fight is made; may run again.</summary>
    public static void Name(Layers layers)
    {
        for (int i = 1; i < Names.Length; i++) layers.SetName(i, Names[i]);
        foreach ((string one, string other) in Meetings) layers.Meet(one, other);
    }
}

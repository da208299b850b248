using Yearlight.Data.Effects;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Data.Challenge;

/// <summary>One entry of a wave: who comes, how many of them, how strong.</summary>
public sealed class EnemySpawnConfig
{
    public EnemyType enemyType { get; set; }
    public string? fighterId { get; set; }
    public AILevel aiLevel { get; set; } = AILevel.MEDIUM;
    public int spawnAmount { get; set; } = 1;
    public SpawnPosType spawnPosType { get; set; }

    /// <summary>Which mark of the stage, for <see cref="SpawnPosType.MapPos_Fix"/>.</summary>
    public int spawnMapPosId { get; set; }

    /// <summary>Hit points; 0 takes the fighter's own, times <see cref="hpMultiplier"/>.</summary>
    public int hp { get; set; }

    /// <summary>Room for qi; 0 leaves it as it is.</summary>
    public int qi { get; set; }

    public float hpMultiplier { get; set; } = 1;

    /// <summary>For tools: no challenge asks for it.</summary>
    public float defMultiplier { get; set; } = 1;

    public float atkMultiplier { get; set; } = 1;

    /// <summary>Shown where it appears, and where it is taken away after its death.</summary>
    public EffectParam? birthEffect { get; set; }
    public EffectParam? deadOutEffect { get; set; }
}

using Yearlight.Data.Challenge;
using Yearlight.Data.Effects;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>An enemy that has come, alive or beaten.</summary>
public sealed class EnemyRunningData(string enemyId, string fighterId, EnemyType enemyType)
{
    /// <summary>The fighter's own number in this fight. A transformed one has another.</summary>
    public string enemyId { get; set; } = enemyId;

    public string fighterId { get; } = fighterId;
    public EnemyType enemyType { get; } = enemyType;
    public bool isAlive { get; private set; } = true;
    public bool isDefeated { get; private set; }
    public EffectParam? birthEffect { get; init; }
    public EffectParam? deadOutEffect { get; init; }

    public void Defeat() => (isAlive, isDefeated) = (false, true);
}

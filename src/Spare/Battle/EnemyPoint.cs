namespace Yearlight.Spare.Battle;

/// <summary>Where an enemy stands on a large map.</summary>
public sealed class EnemyPoint
{
    public enum EnemyType
    {
        Solider = 0,
        Leader = 1,
        Leader2 = 1,
        Boss = 10,
    }

    public string enemyId { get; set; } = "";
    public int enemyLevel { get; set; }
    public EnemyType enemyType { get; set; }

    /// <summary>-1 leaves the enemy its own.</summary>
    public int overrideHp { get; set; } = -1;

    public string remark { get; set; } = "";
}

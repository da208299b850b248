namespace Yearlight.Data.Challenge;

public enum EnemyType
{
    Soldier = 0,

    /// <summary>Has more life and strikes a little harder.</summary>
    Elite = 1,

    /// <summary>Enters and falls with a scene of its own, and has a large bar.</summary>
    Boss = 2,

    /// <summary>Fights like a soldier, without a bar.</summary>
    TreasureChest = 3,
}

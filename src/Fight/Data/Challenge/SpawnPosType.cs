namespace Yearlight.Data.Challenge;

/// <summary>Where an enemy appears.</summary>
public enum SpawnPosType
{
    /// <summary>Near the player, where the stage has more room.</summary>
    Random = 0,

    /// <summary>At any of the stage's marks.</summary>
    MapPos_Rand = 1,

    /// <summary>At one mark of the stage.</summary>
    MapPos_Fix = 2,
}

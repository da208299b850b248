namespace Yearlight.Spare.Ui.Challenge;

/// <summary>What the player gets a buff for.</summary>
public enum BuffSelectType
{
    Treasure = 0,
    Revive = 1,
}

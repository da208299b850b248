namespace Yearlight.Data.Player;

/// <summary>What a stage is worth.</summary>
public sealed class LockMapVO
{
    public string mapId { get; set; } = "";
    public int unLockGhost { get; set; }
}

namespace Yearlight.Player.Locks;

/// <summary>What a stage is worth.</summary>
public sealed class LockMapVO
{
    public string mapId { get; set; } = "";
    public int unLockGhost { get; set; }
}

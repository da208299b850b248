namespace Yearlight.Spare.Fighters;

/// <summary>An earlier form of going to a target, axis by axis.</summary>
public class MoveToTargetParamVO
{
    public bool enabX { get; set; }
    public bool enabY { get; set; }
    public float offsetX { get; set; }
    public float offsetY { get; set; }

    /// <summary>Turn to face the target.</summary>
    public bool changeDirect { get; set; }

    public RangeParamVO checkRange { get; set; } = new();

    public bool enable => enabX || enabY;
}

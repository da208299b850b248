namespace Yearlight.Data.Events;

/// <summary>A bullet that goes after its target.</summary>
public sealed class BulletFollowVO
{
    public BulletSpeedVO speed { get; set; } = new();
    public float followDuration { get; set; }
    public bool isRotate { get; set; }
    public bool isWave { get; set; }
    public bool followX { get; set; }
    public bool followY { get; set; }
}

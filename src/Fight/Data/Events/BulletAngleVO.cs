namespace Yearlight.Data.Events;

/// <summary>A bullet that flies along an angle.</summary>
public sealed class BulletAngleVO
{
    public bool angleByTarget { get; set; }

    /// <summary>Degrees, when it does not aim.</summary>
    public float angle { get; set; }

    /// <summary>Least and greatest aimed angle.</summary>
    public Vector2 angleRange { get; set; }
    public Vector2 randomAngle { get; set; }
    public BulletAngleSpeedVO speed { get; set; } = new();
}

namespace Yearlight.Data.Events;

/// <summary>A bullet's speed along its angle.</summary>
public sealed class BulletAngleSpeedVO
{
    public float start { get; set; }
    public float add { get; set; }
    public float limit { get; set; }
    public float hit { get; set; }
}

namespace Yearlight.Data.Events;

/// <summary>A bullet's speed on each axis.</summary>
public sealed class BulletSpeedVO
{
    public Vector2 start { get; set; }

    /// <summary>Change in each logic frame while below the limit.</summary>
    public Vector2 add { get; set; }
    public Vector2 limit { get; set; }

    /// <summary>Taken on when it hits; 0 keeps the speed of that axis.</summary>
    public Vector2 hit { get; set; }
}

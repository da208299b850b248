namespace Yearlight.Data.Events;

/// <summary>Going somewhere once, on one axis.</summary>
public sealed class MoveToTargetSettingVO
{
    public bool enable { get; set; }
    public float offset { get; set; }
    public bool checkRange { get; set; }

    /// <summary>How far from the start it may go, down and up.</summary>
    public Vector2 range { get; set; }
}

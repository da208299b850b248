namespace Yearlight.Data.Events;

/// <summary>Following on one axis.</summary>
public sealed class FollowTargetSettingVO
{
    public bool enable { get; set; }

    /// <summary>Where to stand beside the target.</summary>
    public float offset { get; set; }

    /// <summary>0 and less is there at once.</summary>
    public float speed { get; set; }

    public bool checkRange { get; set; }

    /// <summary>How far from the start it may go, down and up.</summary>
    public Vector2 range { get; set; }
}

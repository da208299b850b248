namespace Yearlight.Battle.View.Cameras;

/// <summary>How the camera looks at one fighter.</summary>
public sealed class CameraFocusParamVO
{
    public Vector2 followSmoothness { get; set; } = new(0.1f, 0.1f);

    /// <summary>Higher is closer.</summary>
    public float zoomIn { get; set; } = 2.16f;

    /// <summary>Seconds of the zoom when a request names no pace.</summary>
    public float zoomInSmoothness { get; set; } = 0.1f;

    /// <summary>For tools: the way back goes at the pace of the next settings.</summary>
    public float zoomOutSmoothness { get; set; } = 0.1f;

    public Vector2 followOffset { get; set; } = new(0, 0.6f);

    /// <summary>Seconds for which these settings stay when the camera turns back to all.</summary>
    public float resumeFocusHold { get; set; }
}

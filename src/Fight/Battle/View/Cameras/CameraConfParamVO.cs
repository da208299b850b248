namespace Yearlight.Battle.View.Cameras;

/// <summary>How the camera follows in one phase. Smoothness is about the seconds that it lags behind.</summary>
public sealed class CameraConfParamVO
{
    public CameraConfType type { get; set; }
    public Vector2 followSmoothness { get; set; } = new(0.1f, 0.1f);

    /// <summary>How much closer than at its start the camera may come, and how much further away it may go.</summary>
    public float zoomIn { get; set; } = 1.5f;
    public float zoomOut { get; set; } = 1.1f;

    public float zoomInSmoothness { get; set; } = 0.1f;
    public float zoomOutSmoothness { get; set; } = 0.1f;
    public Vector2 followOffset { get; set; } = new(0, 0.1f);

    /// <summary>While it looks at one fighter.</summary>
    public CameraFocusParamVO focusParam { get; set; } = new();
}

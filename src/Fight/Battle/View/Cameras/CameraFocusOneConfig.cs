using Yearlight.Data.Events;

namespace Yearlight.Battle.View.Cameras;

/// <summary>How to look at one target.</summary>
public sealed record CameraFocusOneConfig
{
    public CameraFocusOneConfig() { }

    public CameraFocusOneConfig(CameraEffectVO request)
    {
        zoomSize = request.zoomScale;
        focusSmooth = request.cameraFocusSmooth;
        ingoreBounds = request.ingoreBounds;
        offset = request.focusOffset;
    }

    /// <summary>Higher is closer; 0 is as far as a focus can be.</summary>
    public float zoomSize { get; init; } = 1;

    public CameraFocusSmooth focusSmooth { get; init; }

    public bool ingoreBounds { get; init; }

    public Vector2 offset { get; init; }
}

namespace Yearlight.Data.Events;

/// <summary>What the camera looks at.</summary>
public sealed class CameraEffectSetVO
{
    public CameraEffectType type { get; set; }
    public float holdTime { get; set; }
    public float zoomScale { get; set; }
    public bool ingoreBounds { get; set; }
    public CameraFocusSmooth cameraFocusSmooth { get; set; }
    public Vector2 focusOffset { get; set; }
}

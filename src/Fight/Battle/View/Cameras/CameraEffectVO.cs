using Yearlight.Data.Events;
using Yearlight.Fighters;

namespace Yearlight.Battle.View.Cameras;

/// <summary>A request to look at one sprite, or back to all.</summary>
public struct CameraEffectVO(CameraEffectType type, IGameSprite? target = null, float holdTime = 0)
{
    public CameraEffectType type { get; set; } = type;

    public IGameSprite? target { get; set; } = target;

    /// <summary>Seconds; 0 until it is resumed.</summary>
    public float holdTime { get; set; } = holdTime;

    /// <summary>Higher is closer.</summary>
    public float zoomScale { get; set; } = 1;

    /// <summary>The picture may reach beyond the stage's walls.</summary>
    public bool ingoreBounds { get; set; }

    public CameraFocusSmooth cameraFocusSmooth { get; set; }

    public Vector2 focusOffset { get; set; }
}

using Yearlight.Input.Touch;

namespace Yearlight.Spare.Input;

/// <summary>A d-pad whose diagonals are easier to hit.</summary>
public sealed class TouchDPad2(Vector2 corner) : TouchDPad(corner)
{
    public float horizontalDetectionScaleWhenVertical { get; set; } = 0.5f;

    protected override float EdgeBeyondMiddleRow(float halfCell, float beyond) => halfCell * horizontalDetectionScaleWhenVertical;
}

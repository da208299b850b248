namespace Yearlight.Spare.Input;

/// <summary>A finger in this frame. How often it has tapped is known nowhere.</summary>
/// <param name="deltaTime">Seconds that the movement took.</param>
public readonly record struct Touch(int fingerId, Vector2 position, Vector2 deltaPosition, float deltaTime, TouchPhase phase, float pressure);

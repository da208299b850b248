using System.Numerics;
using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>The mouse. Places are pixels of the window, from its upper left corner.</summary>
public sealed class Pointer(Clock clock) : InputDevice(clock, "Mouse", ["leftButton", "rightButton", "middleButton"])
{
    private Vector2 _latest;
    private float _turned;

    public Vector2 Position { get; private set; }

    /// <summary>Movement since the frame before.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Notches that the wheel turned in this frame; up is positive.</summary>
    public float Wheel { get; private set; }

    public Control Left => Controls[0];

    public Control Right => Controls[1];

    public Control Middle => Controls[2];

    public void MoveTo(Vector2 position) => _latest = position;

    public void TurnWheel(float notches) => _turned += notches;

    internal override void BeginFrame()
    {
        base.BeginFrame();
        Delta = _latest - Position;
        Position = _latest;
        Wheel = _turned;
        _turned = 0;
    }
}

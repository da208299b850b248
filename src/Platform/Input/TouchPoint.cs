using System.Numerics;

namespace Yearlight.Platform.Input;

/// <summary>A finger on the screen. The list of touches shows it one frame longer than it is there, with <see cref="WentUp"/>.</summary>
public sealed class TouchPoint(int id, Vector2 position)
{
    /// <summary>Stays the same from the finger's touch to its leaving.</summary>
    public int Id { get; } = id;

    /// <summary>Pixels of the window, from its upper left corner.</summary>
    public Vector2 Position { get; private set; } = position;

    public Vector2 Delta { get; private set; }

    public float Pressure { get; private set; } = 1;

    public bool WentDown { get; private set; }

    public bool WentUp { get; private set; }

    internal Vector2 LatestPosition { get; set; } = position;

    internal float LatestPressure { get; set; } = 1;

    internal bool IsLifted { get; set; }

    private bool WasShown { get; set; }

    /// <summary>Takes the latest report over; false when the finger was gone before this frame.</summary>
    internal bool BeginFrame()
    {
        if (WentUp) return false;
        WentDown = !WasShown;
        WentUp = IsLifted && WasShown;
        WasShown = true;
        Delta = LatestPosition - Position;
        Position = LatestPosition;
        Pressure = LatestPressure;
        return true;
    }
}

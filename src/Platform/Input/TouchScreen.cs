using System.Numerics;

namespace Yearlight.Platform.Input;

/// <summary>The fingers on the window.</summary>
public sealed class TouchScreen
{
    private readonly List<TouchPoint> _points = [];

    public IReadOnlyList<TouchPoint> Points => _points;

    /// <summary>The machine has a touch screen, or a finger has touched the window already.</summary>
    public bool IsPresent { get; set; }

    public void Press(int id, Vector2 position)
    {
        IsPresent = true;
        _points.Add(new TouchPoint(id, position));
    }

    public void Move(int id, Vector2 position, float pressure = 1)
    {
        if (Held(id) is not { } point) return;
        point.LatestPosition = position;
        point.LatestPressure = pressure;
    }

    public void Lift(int id)
    {
        if (Held(id) is { } point) point.IsLifted = true;
    }

    internal void BeginFrame() => _points.RemoveAll(static point => !point.BeginFrame());

    private TouchPoint? Held(int id) => _points.Find(point => point.Id == id && !point.IsLifted);
}

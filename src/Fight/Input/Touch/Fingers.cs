using Yearlight.Platform.Input;

namespace Yearlight.Input.Touch;

/// <summary>The fingers on the screen, as places of the canvas. A control may keep one for itself.</summary>
internal sealed class Fingers
{
    private readonly List<(int Id, Vector2 Place)> _all = [];
    private readonly List<int> _taken = [];

    public void Read(TouchScreen screen)
    {
        _all.Clear();
        foreach (TouchPoint point in screen.Points)
            if (!point.WentUp) _all.Add((point.Id, UiHost.I.ToCanvas(point.Position)));
        if (_taken.Count > 0) _taken.RemoveAll(id => Find(id) == null);
    }

    /// <summary>Where a finger lies; nothing once it was lifted.</summary>
    public Vector2? Find(int id)
    {
        foreach ((int other, Vector2 place) in _all)
            if (other == id) return place;
        return null;
    }

    /// <summary>The first finger that nobody keeps and that lies where the control wants it.</summary>
    public (int Id, Vector2 Place)? Free(Func<Vector2, bool> wanted)
    {
        foreach ((int Id, Vector2 Place) finger in _all)
            if (!_taken.Contains(finger.Id) && wanted(finger.Place)) return finger;
        return null;
    }

    public void Take(int id) => _taken.Add(id);
}

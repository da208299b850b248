using Yearlight.Core.Bodies;

namespace Yearlight.Core.Physics;

/// <summary>
/// The bodies at the left and right edge of the world, the firmest first. It decides who gives way when two meet there.
/// A body stays listed until a later check finds it away from the edge.
/// </summary>
internal sealed class WallList
{
    private readonly List<VUVObject> _bodies = new(PhysicsManager.Room);
    private bool _dirty;

    /// <summary>The place in the list, or -1.</summary>
    public int RankOf(VUVObject body) => _bodies.IndexOf(body);

    public void Join(VUVObject body)
    {
        if (!_bodies.Contains(body)) _bodies.Add(body);
        _dirty = true;
    }

    public void Leave(VUVObject body) => _dirty |= _bodies.Remove(body);

    public void Clear() => _bodies.Clear();

    /// <summary>Sorts by priority after changes. Ties keep their order, except that three bodies are put right by fixed swaps, which may turn equals around.</summary>
    public void SortIfNeeded()
    {
        if (!_dirty) return;
        _dirty = false;

        if (_bodies.Count == 3)
        {
            SwapIfFirmer(0, 1);
            SwapIfFirmer(0, 2);
            SwapIfFirmer(1, 2);
            return;
        }

        for (int i = 1; i < _bodies.Count; i++)
            for (int at = i; at > 0 && SwapIfFirmer(at - 1, at); at--) { }
    }

    private bool SwapIfFirmer(int earlier, int later)
    {
        if (_bodies[later].TouchSideProvity <= _bodies[earlier].TouchSideProvity) return false;
        (_bodies[earlier], _bodies[later]) = (_bodies[later], _bodies[earlier]);
        return true;
    }
}

using Yearlight.Core.Physics;
using Yearlight.Fighters;

namespace Yearlight.Battle;

/// <summary>
/// Fighters and helpers that are made before the fight calls them, because making one takes longer than a frame. Until then they
/// stay out of the physics world: the order in which bodies join it decides the fight.
/// </summary>
internal sealed class Newcomers
{
    private readonly Dictionary<Template, Queue<BaseFighter>> _waiting = [];

    /// <summary>Makes somebody who will come later, unless so many of his kind wait already.</summary>
    public void Prepare(Template? prefab, Func<Template, BaseFighter> make, int most)
    {
        if (prefab == null) return;
        if (!_waiting.TryGetValue(prefab, out Queue<BaseFighter>? queue)) _waiting[prefab] = queue = new Queue<BaseFighter>(most);
        if (queue.Count >= most) return;
        PhysicsManager physics = PhysicsManager.Instance;
        bool wasClosed = physics.IsClosed;
        physics.IsClosed = true;
        try
        {
            BaseFighter fighter = make(prefab);
            fighter.Owner.ActiveSelf = false;
            queue.Enqueue(fighter);
        }
        finally
        {
            physics.IsClosed = wasClosed;
        }
    }

    /// <summary>Who waits longest enters the fight here; nothing when nobody of the kind does.</summary>
    public BaseFighter? Call(Template prefab, Vector3 position)
    {
        if (!_waiting.TryGetValue(prefab, out Queue<BaseFighter>? queue) || !queue.TryDequeue(out BaseFighter? fighter)) return null;
        fighter.Transform.LocalPosition = position;
        fighter.Owner.ActiveSelf = true;
        fighter.Enter();
        return fighter;
    }
}

namespace Yearlight.Core.Physics;

/// <summary>Two bodies by their ids, in either order.</summary>
public readonly struct CollisionPairKey(int idA, int idB) : IEquatable<CollisionPairKey>
{
    public readonly int IdA = Math.Min(idA, idB);
    public readonly int IdB = Math.Max(idA, idB);

    public bool Equals(CollisionPairKey other) => IdA == other.IdA && IdB == other.IdB;

    public override bool Equals(object? obj) => obj is CollisionPairKey other && Equals(other);

    public override int GetHashCode() => IdA * 397 ^ IdB;
}

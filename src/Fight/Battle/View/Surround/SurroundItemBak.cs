namespace Yearlight.Battle.View.Surround;

/// <summary>An item of an older kind, whose way never leans.</summary>
public sealed class SurroundItemBak : SurroundItem
{
    public override Vector2 ApplyOrbitRotation(Vector2 position) => position;
}

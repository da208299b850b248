using Yearlight.Battle.View.Surround;

namespace Yearlight.Spare.Battle;

/// <summary>An item of an older kind, whose way never leans.</summary>
public sealed class SurroundItemBak : SurroundItem
{
    public override Vector2 ApplyOrbitRotation(Vector2 position) => position;
}

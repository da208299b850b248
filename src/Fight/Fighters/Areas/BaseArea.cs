namespace Yearlight.Fighters.Areas;

/// <summary>A box as it is drawn on a fighter. The fight turns it into a <see cref="BaseLogicArea"/> and takes it away.</summary>
public abstract class BaseArea : Component
{
    public BoxCollider2D? getCollider() => Owner.Get<BoxCollider2D>();
}

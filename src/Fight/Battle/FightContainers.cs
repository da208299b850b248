namespace Yearlight.Battle;

/// <summary>The objects under which a fight keeps what it makes. Both may be absent.</summary>
public sealed record FightContainers
{
    public SceneObject? Effects { get; init; }

    public SceneObject? Bullets { get; init; }
}

namespace Yearlight.Battle;

/// <summary>The objects under which a fight keeps what it makes. All may be absent.</summary>
public sealed record FightContainers
{
    /// <summary>Full-screen effects; it follows the camera.</summary>
    public SceneObject? Backgrounds { get; init; }

    public SceneObject? Effects { get; init; }

    public SceneObject? Bullets { get; init; }
}

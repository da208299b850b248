using Yearlight.Data.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fixtures;
using Yearlight.Platform.Objects;

namespace Yearlight.Fighters.Events;

/// <summary>What the fighters of tests fire and call up.</summary>
internal static class TestHelpers
{
    public static Template Shot { get; } = new("shot", static () =>
    {
        var area = new BulletArea();
        var shot = new SceneObject("shot", new BulletMain { bulletArea = area, removeHold = 0.1f });
        shot.AddChild(new SceneObject("area", new BoxCollider2D(), area));
        return shot;
    });

    /// <summary>Stands where it was called.</summary>
    public static FighterEffectParam Trap { get; } = new() { id = "test/trap", prefab = TestFighter.Make("trap").prefab, hp = 50 };
}

using System.Numerics;
using Yearlight.Battle.View.Surround;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

public sealed class SurroundTests
{
    [Theory]
    [InlineData(-MathF.PI / 2, 0, 0, -3, 1)]
    [InlineData(MathF.PI / 2, 0, 0, 3, 0.5f)]
    [InlineData(0, 0, 5, 0, 0.75f)]
    [InlineData(0, 90, 0, 5, 0.5f)]
    public void Items_shrink_behind_what_they_circle(float angle, float tilt, float x, float y, float scale)
    {
        SurroundItem item = new() { orbitTiltAngle = tilt };
        _ = new SceneObject("item", item);
        item.startRound(angle);
        Assert.Equal(0, (new Vector3(x, y, 0) - item.Transform.LocalPosition).Length(), 3);
        Assert.Equal(scale, item.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void As_many_circle_as_are_wanted_also_after_it_was_off()
    {
        using HeadlessGame game = new();
        SurroundEffect effect = new()
        {
            renderMode = SurroundEffect.RenderMode.Dymatic, aliveItemCount = 3, prefab = new Template("orb", static () => new SceneObject("orb", new SurroundItem())),
        };
        SceneObject owner = game.Host.World.Add(new SceneObject("effect", effect));
        game.RunFrames(2);
        effect.aliveItemCount = 2;
        game.RunFrames(2);
        Assert.Equal([true, true, false], owner.GetAll<SurroundItem>().Select(item => item.IsActive));

        owner.ActiveSelf = false;
        owner.ActiveSelf = true;
        game.RunFrames(2);
        Assert.Equal(2, owner.GetAll<SurroundItem>().Count);
    }

    [Fact]
    public void Items_that_are_named_later_begin_then()
    {
        using HeadlessGame game = new();
        SurroundEffect effect = new();
        SceneObject owner = game.Host.World.Add(new SceneObject("effect", effect));
        game.RunFrames(2);
        SurroundItem orb = new();
        owner.AddChild(new SceneObject("orb", orb));
        effect.items.Add(orb);
        game.RunFrames(2);
        Assert.True(orb.IsActive);
    }
}

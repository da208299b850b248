using Yearlight.Core;
using Yearlight.Core.Numerics;
using Yearlight.Core.Physics;
using Yearlight.Core.Snapshots;
using Yearlight.Engine.Utils;
using Yearlight.Spare.Utils;

namespace Yearlight.Spare.Physics;

public sealed class PhysicsTests : IDisposable
{
    private readonly FightWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false, true), InlineData(true, false)]
    public void The_earlier_world_pushes_a_body_only_once_in_a_frame(bool isOld, bool isThirdPushed)
    {
        FightWorld.TestBody[] bodies = [_world.Add(0), _world.Add(0.9f), _world.Add(1.8f)];
        PhysicsManager physics = isOld ? new PhysicsManagerOld() : new PhysicsManager();
        physics.Init(new Rectangle(default, new Fix64Vector2(30, 30)));
        foreach (FightWorld.TestBody body in bodies) physics.AddObject(body);
        physics.Render();
        physics.RenderCollision();
        Assert.True(bodies[0].X < 0);
        Assert.Equal(isThirdPushed, bodies[2].X > 1.8f);
    }

    [Fact]
    public void The_registry_is_asked_by_layers_and_tags_and_filled_anew()
    {
        FightWorld.TestBody a = _world.Add(0), ghost = _world.Add(5, layer: FightWorld.GhostLayer), b = _world.Add(10);
        PhysicsModel model = _world.Physics.GetModel()!;
        int[] layers = [FightWorld.GhostLayer, FightWorld.BodyLayer];
        Assert.Equal([ghost, a, b], model.GetObjectByLayers(layers));
        Assert.Equal([ghost, b], model.GetObjectByLayers(layers, body => body != a));
        (a.Owner.Tag, b.Owner.Tag) = ("lamp", "lamp");
        Assert.Equal([a, b], model.GetAllObjectsByTag("lamp"));
        model.UpdateObjects([b, a]);
        Assert.Equal([b, a], model.GetAllAliveObjects());
        model.UpdateObjects(model.GetObjectByLayer(FightWorld.BodyLayer));
        Assert.Equal([b, a], model.GetAllAliveObjects());
        model.UpdateObjects([]);
        Assert.Empty(model.GetAllAliveObjects());
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_copy_of_a_snapshot_restores_the_body_too(bool isClone)
    {
        FightWorld.TestBody body = _world.Add(1, 2);
        VUVObjectFrameSyncData snapshot = body.GetVUVFrameSyncData(), copy = isClone ? CommonUtil.Clone(snapshot)! : new();
        if (!isClone) copy.SetFrom(snapshot);
        snapshot.transformSyncData = null;
        body.tr.Pos = default;
        body.UpdateWithVUVSyncData(copy);
        Assert.Equal(new Fix64Vector2(1, 2), body.GetPos());
    }
}

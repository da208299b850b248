using System.Numerics;
using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;
using Yearlight.Core.Physics;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Core;

/// <summary>A physics world with the layers "body", "ghost" and an unnamed one, driven by hand.</summary>
internal sealed class FightWorld : IDisposable
{
    public const int BodyLayer = 8, GhostLayer = 9;

    public FightWorld(int halfSize = 30)
    {
        Layers layers = Host.World.Layers;
        layers.SetName(BodyLayer, "body");
        layers.SetName(GhostLayer, "ghost");
        layers.Meet("body", "body");
        Physics.Init(new Rectangle(default, new Fix64Vector2(halfSize, halfSize)));
    }

    public GameHost Host { get; } = new();

    public PhysicsManager Physics => PhysicsManager.Instance;

    /// <summary>A collidable box of one unit, ready to be stepped.</summary>
    public TestBody Add(float x, float y = 0, Action<TestBody>? setUp = null, int layer = BodyLayer) =>
        Add(new Vector2(x, y), Vector2.One, setUp, layer);

    public TestBody Add(Vector2 place, Vector2 size, Action<TestBody>? setUp = null, int layer = BodyLayer)
    {
        var body = new TestBody { IsStatic = false, IsCollisionAble = true };
        Host.World.Add(new SceneObject("body", new BoxCollider2D { Size = size }, body) { Layer = layer });
        setUp?.Invoke(body);
        body.tr.Pos = new Fix64Vector2(place);
        body.Init();
        return body;
    }

    public void LogicFrame(Action? beforeCollision = null)
    {
        Physics.Render();
        beforeCollision?.Invoke();
        Physics.RenderCollision();
        Physics.RenderAfter();
    }

    public void Dispose()
    {
        Physics.DestroySelf();
        Host.Dispose();
    }

    internal sealed class TestBody : VUVObject
    {
        public Action<TestBody>? OnRender { get; set; }
        public int Changes;

        public float X => (float)GetPos().X;

        public override void Render()
        {
            OnRender?.Invoke(this);
            base.Render();
        }

        public override void OnVUVCollisionChanged() => Changes++;
    }
}

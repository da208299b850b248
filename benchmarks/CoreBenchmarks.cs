using System.Numerics;
using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;
using Yearlight.Core.Physics;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Benchmarks;

/// <summary>The numbers and the physics of the fight.</summary>
internal static class CoreBenchmarks
{
    private static long _sink;

    public static void Run()
    {
        const int turns = 1_000_000;
        double plain = Measure.Loop("64-bit multiplication", turns, MultiplyPlain);
        Measure.Loop("Fix64 addition", turns, Add);
        double product = Measure.Loop("Fix64 multiplication", turns, Multiply);
        Measure.Loop("Fix64 division", turns, Divide);
        Measure.Loop("Fix64 sine", turns, Sine);
        Console.WriteLine($"A Fix64 product takes {product / plain:N1} times a plain one.");

        using var host = new GameHost();
        VUVObject[] bodies = MakeBodies(host);
        Measure.Loop("Physics step, 20 bodies in contact", 1000, steps => Step(bodies, steps));
        Console.WriteLine($"{bodies.Sum(body => body.CollsioningList.Count)} contacts in the last step.");
        PhysicsManager.Instance.DestroySelf();
    }

    // Each turn needs the result of the one before, as in a simulation.
    private static void MultiplyPlain(int turns)
    {
        long value = 3;
        for (long i = 1; i <= turns; i++)
            value = value * (value ^ i);
        _sink = value;
    }

    private static void Multiply(int turns)
    {
        Fix64 value = new(3);
        for (long i = 1; i <= turns; i++)
            value = value * Fix64.FromRaw(value.RawValue ^ i);
        _sink = value.RawValue;
    }

    private static void Add(int turns)
    {
        Fix64 value = new(3);
        for (long i = 1; i <= turns; i++)
            value = value + Fix64.FromRaw(i);
        _sink = value.RawValue;
    }

    private static void Divide(int turns)
    {
        Fix64 value = new(3);
        for (long i = 1; i <= turns; i++)
            value = new Fix64(7) / (value + Fix64.One);
        _sink = value.RawValue;
    }

    private static void Sine(int turns)
    {
        Fix64 value = new(3);
        for (long i = 1; i <= turns; i++)
            value = Fix64.Sin(value + Fix64.FromRaw(i << 16));
        _sink = value.RawValue;
    }

    private static VUVObject[] MakeBodies(GameHost host)
    {
        host.World.Layers.SetName(1, "body");
        host.World.Layers.Meet("body", "body");
        PhysicsManager.Instance.Init(new Rectangle(default, new Fix64Vector2(10, 10)));
        return [.. Enumerable.Range(0, 20).Select(number => MakeBody(host, number))];
    }

    private static VUVObject MakeBody(GameHost host, int number)
    {
        var body = new VUVObject { IsStatic = false, IsCheckBound = true, IsCollisionAble = true };
        host.World.Add(new SceneObject("body", new BoxCollider2D { Size = new Vector2(1, 2) }, body) { Layer = 1 });
        body.tr.Pos = new Fix64Vector2(number * 0.8f - 8, 0);
        body.Init();
        return body;
    }

    /// <summary>Everybody runs to the middle, so that the neighbours touch and are pushed apart in every step.</summary>
    private static void Step(VUVObject[] bodies, int steps)
    {
        PhysicsManager physics = PhysicsManager.Instance;
        for (int i = 0; i < steps; i++)
        {
            foreach (VUVObject body in bodies)
                body.AddForce(new Fix64Vector2(body.GetPos().X > Fix64.Zero ? -Fix64.Half : Fix64.Half, Fix64.Zero));
            physics.Render();
            physics.RenderCollision();
            physics.RenderAfter();
        }
    }
}

using System.Numerics;
using Yearlight.Platform;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Drawing.Particles;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;

namespace Yearlight.Benchmarks;

/// <summary>Everything that happens on the processor before a frame goes to the drawing device.</summary>
internal static class DrawingBenchmarks
{
    private const int Sprites = 2000, Particles = 200, Nodes = 100;

    private static readonly Brush World = new(), Interface = new();

    public static void Run()
    {
        using var host = new GameHost();
        Camera camera = new();
        host.World.Add(new SceneObject("camera", camera));
        for (int i = 0; i < Sprites; i++) host.World.Add(MakeSprite(i));
        host.World.Add(new SceneObject("sparks", new ParticleSystem(new ParticleLook
        {
            Burst = Particles, Most = Particles, Life = 1000, Spread = 0,
        })));
        Canvas.Show(MakeNodes());

        var shot = new Shot();
        double frame = Measure.Loop("Frame of 2000 sprites, 200 particles, 100 nodes", 20, turns =>
        {
            for (int i = 0; i < turns; i++) Prepare(host, shot, camera);
        });
        Console.WriteLine($"{World.QuadCount} rectangles of the world and {Interface.QuadCount} of the interface in {frame / 1e6:N2} ms.");
    }

    private static void Prepare(GameHost host, Shot shot, Camera camera)
    {
        host.Loop.Turn(1 / 60.0);
        World.Clear();
        Interface.Clear();
        shot.Gather(host.World);
        shot.Paint(World, camera);
        UiHost.I.Paint(Interface);
    }

    /// <summary>Spread over layers and orders, and turned, so that nothing is sorted or simple already.</summary>
    private static SceneObject MakeSprite(int number)
    {
        var sprite = new SceneObject("sprite", new SpriteRenderer
        {
            Sprite = new Sprite(Shapes.Sheet, 0, 0, 64, 64, new Vector2(32, 32)),
            SortingLayer = number % 3,
            SortingOrder = number * 7919 % 100,
        });
        sprite.Transform.LocalPosition = new Vector3(number % 40, number / 40, number % 7);
        sprite.Transform.LocalRotation = number;
        return sprite;
    }

    private static UiNode MakeNodes()
    {
        UiNode root = new();
        for (int i = 0; i < Nodes; i++)
            root.Add(new Image(Shapes.Sheet, 40, 40) { Position = new Vector2(i % 10 * 50, i / 10 * 50) });
        return root;
    }
}

using Yearlight.Platform;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;

namespace Yearlight.Benchmarks;

/// <summary>What a turn of the game's loop costs with many living components. Goal: under 0.2 ms, and no garbage.</summary>
internal static class LoopBenchmarks
{
    private const int Components = 1000;

    public static void Run()
    {
        using GameHost host = new();
        SceneObject root = host.World.Add(new SceneObject("root"));
        for (int i = 0; i < Components; i++) root.AddChild(new SceneObject("worker", new Worker()));
        Measure.Loop($"turn with {Components} components", 1000, turns =>
        {
            for (int i = 0; i < turns; i++) host.Loop.Turn(Clock.FixedDelta);
        });
    }

    private sealed class Worker : Component
    {
        private int _calls;

        protected override void FixedStep() => _calls++;

        protected override void DisplayFrame() => _calls++;

        protected override void LateFrame() => _calls++;
    }
}

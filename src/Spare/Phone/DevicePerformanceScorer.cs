using System.Globalization;

namespace Yearlight.Spare.Phone;

/// <summary>How much a machine can draw, as a number from its parts.</summary>
public static partial class DevicePerformanceScorer
{
    private const int UsualThermalScore = 70;

    private static readonly (int AtLeast, int Points)[] Cores = [(8, 40), (6, 32), (4, 24), (2, 16), (int.MinValue, 8)];
    private static readonly (int AtLeast, int Points)[] Clocks = [(2800, 40), (2400, 32), (2000, 24), (1600, 16), (int.MinValue, 8)];
    private static readonly (int AtLeast, int Points)[] GraphicsMemory = [(8192, 25), (6144, 20), (4096, 15), (2048, 10), (int.MinValue, 5)];
    private static readonly (int AtLeast, int Points)[] TextureSizes = [(16384, 15), (8192, 12), (4096, 8), (int.MinValue, 4)];
    private static readonly (int AtLeast, int Points)[] Memory = [(12288, 70), (8192, 58), (6144, 46), (4096, 32), (3072, 20), (int.MinValue, 10)];
    private static readonly (int AtLeast, PerformanceLevel Level)[] Levels =
    [
        (96, PerformanceLevel.Best), (86, PerformanceLevel.Great), (76, PerformanceLevel.High),
        (51, PerformanceLevel.Medium), (int.MinValue, PerformanceLevel.Low),
    ];

    /// <summary>From weak to strong.</summary>
    public enum PerformanceLevel
    {
        Low = 0,
        Medium = 1,
        High = 2,
        Great = 3,
        Best = 4,
    }

    /// <summary>What the machine is made of; another one can be put here.</summary>
    public static DeviceInfo Device { get; set; } = DeviceInfo.OfThisMachine();

    public static PerformanceScore Evaluate()
    {
        int cpu = EvaluateCPU(), gpu = EvaluateGPU(), memory = EvaluateMemory();
        int total = (int)MathF.Round(memory * 0.25f + (cpu * 0.3f + gpu * 0.35f) + 7, MidpointRounding.ToEven);
        var score = new PerformanceScore(total, LevelOf(total), cpu, gpu, memory, UsualThermalScore);
        Log.Info($"设备性能评估完成: {score}");
        return score;
    }

    public static PerformanceLevel LevelOf(int totalScore) => At(Levels, totalScore);

    public static int EvaluateCPU() => At(Cores, Device.Cores) + At(Clocks, Device.ClockMHz) + Device.Processor.ToLowerInvariant() switch
    {
        var name when Has(name, "snapdragon 8", "dimensity 9") => 20,
        var name when Has(name, "snapdragon 7", "dimensity 8") => 16,
        var name when Has(name, "snapdragon 6", "dimensity 7") => 12,
        _ => 8,
    };

    public static int EvaluateGPU() =>
        GraphicsName(Device.Graphics.ToLowerInvariant()) + At(GraphicsMemory, Device.GraphicsMemoryMB) + At(TextureSizes, Device.LargestTexture)
        + (Has(Device.GraphicsInterface, "Vulkan") ? 10 : Has(Device.GraphicsInterface, "OpenGL ES 3") ? 6 : 3);

    public static int EvaluateMemory() =>
        At(Memory, Device.MemoryMB) + (Device.HasAstc ? 15 : 0) + (Device.HasEtc2 ? 10 : 0) + (Device.HasHalfFloats ? 5 : 0);

    private static int GraphicsName(string name)
    {
        if (Has(name, "adreno 7", "mali-g7", "immortalis") || (Has(name, "adreno 6") && Has(name, "650"))) return 50;
        if (Has(name, "adreno 6", "mali-g5", "mali-g6")) return 38;
        return Has(name, "adreno 5", "adreno 4", "mali-g", "mali g") ? 25 : 15;
    }

    private static bool Has(string text, params ReadOnlySpan<string> parts)
    {
        foreach (string part in parts)
            if (text.Contains(part, StringComparison.Ordinal)) return true;
        return false;
    }

    private static T At<T>((int AtLeast, T Value)[] table, int value) => Array.Find(table, row => value >= row.AtLeast).Value;

    /// <summary>The whole and its parts.</summary>
    public sealed record PerformanceScore(int totalScore, PerformanceLevel level, int cpuScore, int gpuScore, int memoryScore, int thermalScore)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"总分: {totalScore}, 等级: {level}, CPU: {cpuScore}, GPU: {gpuScore}, 内存: {memoryScore}, 散热: {thermalScore}");
    }
}

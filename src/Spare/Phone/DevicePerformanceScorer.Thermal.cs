using System.Collections;
using System.Diagnostics;
using System.Globalization;

namespace Yearlight.Spare.Phone;

/// <content>How well a machine keeps its pace, and what it is made of, as text.</content>
public static partial class DevicePerformanceScorer
{
    private const double TestSeconds = 0.5;

    private static readonly (int AtLeast, int Score)[] Rates = [(55, 100), (45, 85), (35, 70), (25, 55), (20, 40), (int.MinValue, 25)];

    /// <summary>A routine: the whole score with a test of the pace, one step in each display frame.</summary>
    public static IEnumerator EvaluateWithThermal(Action<PerformanceScore> onComplete)
    {
        int cpu = EvaluateCPU();
        yield return null;
        int gpu = EvaluateGPU();
        yield return null;
        int memory = EvaluateMemory(), thermal = 0;
        for (IEnumerator test = EvaluateThermalCoroutine(score => thermal = score); test.MoveNext();) yield return null;
        int total = (int)MathF.Round(cpu * 0.3f + gpu * 0.35f + memory * 0.25f + thermal * 0.1f, MidpointRounding.ToEven);
        var score = new PerformanceScore(total, LevelOf(total), cpu, gpu, memory, thermal);
        Log.Info($"设备性能评估完成（含散热）: {score}");
        onComplete(score);
    }

    /// <summary>A routine of half a second that times the same small work in every display frame.</summary>
    public static IEnumerator EvaluateThermalCoroutine(Action<int> onComplete)
    {
        long start = Stopwatch.GetTimestamp();
        double worked = 0;
        int frames = 0;
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < TestSeconds)
        {
            long before = Stopwatch.GetTimestamp();
            for (int i = 0; i < 3000; i++) Random.Shared.NextSingle();
            worked += Stopwatch.GetElapsedTime(before).TotalSeconds;
            frames++;
            yield return null;
        }
        double rate = frames / Math.Max(worked, 1e-9);
        onComplete(Array.Find(Rates, row => rate >= row.AtLeast).Score);
    }

    public static string GetDeviceInfo() => string.Create(CultureInfo.InvariantCulture, $"""

        === 设备信息 ===
        设备型号: {Device.Model}
        操作系统: {Device.System}
        处理器: {Device.Processor}
        处理器核心数: {Device.Cores}
        处理器频率: {Device.ClockMHz} MHz
        系统内存: {Device.MemoryMB} MB
        显卡型号: {Device.Graphics}
        显卡类型: {Device.GraphicsInterface}
        显存大小: {Device.GraphicsMemoryMB} MB
        最大纹理尺寸: {Device.LargestTexture}
        支持多线程渲染: {false}

        """).ReplaceLineEndings("\r\n");
}

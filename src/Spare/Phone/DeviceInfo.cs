using System.Runtime.InteropServices;

namespace Yearlight.Spare.Phone;

/// <summary>What is known of a machine; what is not known counts as the least.</summary>
public sealed record DeviceInfo
{
    public string Model { get; init; } = "";
    public string System { get; init; } = "";
    public int Cores { get; init; }
    public int ClockMHz { get; init; }
    public string Processor { get; init; } = "";
    public int MemoryMB { get; init; }
    public string Graphics { get; init; } = "";
    public string GraphicsInterface { get; init; } = "";
    public int GraphicsMemoryMB { get; init; }
    public int LargestTexture { get; init; }
    public bool HasAstc { get; init; }
    public bool HasEtc2 { get; init; }
    public bool HasHalfFloats { get; init; }

    public static DeviceInfo OfThisMachine() => new()
    {
        System = RuntimeInformation.OSDescription,
        Cores = Environment.ProcessorCount,
        Processor = RuntimeInformation.ProcessArchitecture.ToString(),
        MemoryMB = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
    };
}

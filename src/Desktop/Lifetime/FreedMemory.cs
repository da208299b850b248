using System.Runtime.InteropServices;

namespace Yearlight.Desktop.Lifetime;

/// <summary>
/// Linux keeps for a program what it has freed. Without a graphics card that holds textures too: a fight would take 130 MB more,
/// in which the pictures of the screens before it were.
/// </summary>
internal static partial class FreedMemory
{
    private const int LargestKept = 1 << 20;

    /// <summary>The C library's number for the size from which a block is the system's again as soon as it is freed.</summary>
    private const int MapThreshold = -3;

    /// <summary>From now on only small blocks are kept.</summary>
    public static void Return()
    {
        if (OperatingSystem.IsLinux()) _ = SetOption(MapThreshold, LargestKept);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

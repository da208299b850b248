using System.Runtime.InteropServices;

namespace Yearlight.Desktop;

/// <summary>The process's own environment, which native libraries read; .NET has only a copy of it.</summary>
internal static class OwnEnvironment
{
    public static void Set(string name, string value)
    {
        if (OperatingSystem.IsLinux()) Assert.Equal(0, SetEnvironment(name, value, 1));
    }

    [DllImport("libc", EntryPoint = "setenv", CharSet = CharSet.Ansi, BestFitMapping = false, ThrowOnUnmappableChar = true)]
    private static extern int SetEnvironment(string name, string value, int overwrite);
}

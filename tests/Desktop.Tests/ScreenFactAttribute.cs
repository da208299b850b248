using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Yearlight.Desktop;

/// <summary>A test that opens a window. Where the machine has no screen, a virtual one is started; without that either, it is left out.</summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    private static readonly bool HasScreen = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 } || StartScreen();

    public ScreenFactAttribute()
    {
        if (!HasScreen) Skip = "There is no screen here: install xvfb.";
    }

    private static bool StartScreen()
    {
        try
        {
            Process screen = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => screen.Kill();
            string? number = screen.StandardOutput.ReadLine();
            // The window library reads the process's own environment, which .NET keeps a copy of.
            return number != null && SetEnvironment("DISPLAY", ":" + number, 1) == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }

    [DllImport("libc", EntryPoint = "setenv", CharSet = CharSet.Ansi, BestFitMapping = false, ThrowOnUnmappableChar = true)]
    private static extern int SetEnvironment(string name, string value, int overwrite);
}

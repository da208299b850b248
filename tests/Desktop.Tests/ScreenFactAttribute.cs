using System.Diagnostics;

namespace Yearlight.Desktop;

/// <summary>
/// A test that opens a window. Where the machine has no screen, a virtual one is started; without that either, it is left out.
/// Nothing is left out where nobody would notice: there it fails.
/// </summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    /// <summary>For programs that a test starts.</summary>
    public static string? Display { get; private set; } = Environment.GetEnvironmentVariable("DISPLAY");

    private static readonly bool HasScreen = !OperatingSystem.IsLinux() || Display is { Length: > 0 } || StartScreen();

    public ScreenFactAttribute()
    {
        if (!HasScreen && Environment.GetEnvironmentVariable("CI") == null) Skip = "There is no screen here: install xvfb.";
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
            if (screen.StandardOutput.ReadLine() is not { } number) return false;
            Display = ":" + number;
            OwnEnvironment.Set("DISPLAY", Display);
            return true;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }
}

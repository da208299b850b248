using Yearlight.Engine.Settings;

namespace Yearlight.Spare.Utils;

/// <summary>More about the screen.</summary>
public static class ResolutionUtilExtras
{
    private const int Least = 15;

    extension(ResolutionUtil)
    {
        /// <summary>The most pictures a second that the screen can show.</summary>
        public static int GetMaxFps() => (GameHost.I.Find<IWindow>()?.RefreshRates ?? []).Append(Least).Max();
    }
}

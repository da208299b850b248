using Yearlight.Engine.Settings;

namespace Yearlight.Spare.Utils;

/// <summary>More about the screen and the sizes of the picture.</summary>
public static class ResolutionUtilExtras
{
    private const int Least = 15;

    extension(ResolutionUtil)
    {
        /// <summary>The most pictures a second that the screen can show.</summary>
        public static int GetMaxFps() => (GameHost.I.Find<IWindow>()?.RefreshRates ?? []).Append(Least).Max();
    }

    extension(ResolutionVO)
    {
        public static ResolutionVO Build(int width, int height) => new(width, height);
    }
}

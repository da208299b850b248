using Yearlight.Core.Files;

namespace Yearlight.Spare.Utils;

/// <summary>More about paths.</summary>
public static class PathUtilsExtras
{
    extension(PathUtils)
    {
        /// <summary>Apple's systems know the forward slash only.</summary>
        public static string MakePathFitPlatform(string path) =>
            OperatingSystem.IsMacOS() || OperatingSystem.IsIOS() ? path.Replace('\\', '/') : path;
    }
}

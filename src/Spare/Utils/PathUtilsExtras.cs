using Yearlight.Core.Files;

namespace Yearlight.Spare.Utils;

/// <summary>More about paths.</summary>
public static class PathUtilsExtras
{
    extension(PathUtils)
    {
        public static bool IsSureDir(string path) => path.AsSpan().ContainsAny('/', '\\');

        public static bool IsFullPath(string path) => path.Contains(":/", StringComparison.Ordinal) || path.Contains(":\\", StringComparison.Ordinal);

        /// <summary>Without its ending.</summary>
        public static string GetFileName(string path)
        {
            PathUtils.SplitPath(path, out _, out string child, out _);
            return child;
        }

        /// <summary>Apple's systems know the forward slash only.</summary>
        public static string MakePathFitPlatform(string path) =>
            OperatingSystem.IsMacOS() || OperatingSystem.IsIOS() ? path.Replace('\\', '/') : path;
    }
}

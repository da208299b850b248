using System.Text;
using Yearlight.Platform;

namespace Yearlight.Core.Files;

/// <summary>Whole files. What fails is logged and never thrown.</summary>
public static class FileUtils
{
    /// <summary>Nothing when the file is missing or can't be read.</summary>
    public static byte[]? ReadFile(string fullpath)
    {
        try
        {
            if (File.Exists(fullpath)) return File.ReadAllBytes(fullpath);
            Log.Error($"ReadFile() File is Not Exist: {fullpath}");
        }
        catch (Exception failure) when (IsFileError(failure))
        {
            Log.Error($"ReadFile() Path:{fullpath}, Error:{failure.Message}");
        }
        return null;
    }

    public static string ReadString(string fullpath) => Encoding.UTF8.GetString(ReadFile(fullpath) ?? []);

    /// <summary>Replaces the file, with its folder if need be; answers the bytes written, or -1.</summary>
    public static int SaveFile(string fullpath, byte[]? content)
    {
        try
        {
            if (!MakeFolder(PathUtils.GetParentDir(fullpath))) return -1;
            File.WriteAllBytes(fullpath, content ?? []);
            return content?.Length ?? 0;
        }
        catch (Exception failure) when (IsFileError(failure))
        {
            Log.Error($"SaveFile() Path:{fullpath}, Error:{failure.Message}");
            return -1;
        }
    }

    public static int SaveFile(string fullpath, string content) => SaveFile(fullpath, Encoding.UTF8.GetBytes(content));

    private static bool MakeFolder(string dir)
    {
        try
        {
            if (dir != "") Directory.CreateDirectory(dir);
            return true;
        }
        catch (Exception failure) when (IsFileError(failure))
        {
            Log.Error($"SaveFile() CreateDirectory Error! Dir:{dir}, Error:{failure.Message}");
            return false;
        }
    }

    /// <summary>Also a path that no system takes.</summary>
    private static bool IsFileError(Exception failure) => failure is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException;
}

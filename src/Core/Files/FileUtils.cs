using System.Text;
using Yearlight.Core.Logging;

namespace Yearlight.Core.Files;

/// <summary>Whole files. What fails is logged and never thrown.</summary>
public static class FileUtils
{
    public const string LOG_TAG = "FileUtils";

    /// <summary>Nothing when the file is missing or can't be read.</summary>
    public static byte[]? ReadFile(string fullpath)
    {
        try
        {
            if (File.Exists(fullpath)) return File.ReadAllBytes(fullpath);
            Debugger.LogError(LOG_TAG, nameof(ReadFile), $"ReadFile() File is Not Exist: {fullpath}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Debugger.LogError(LOG_TAG, nameof(ReadFile), $"ReadFile() Path:{fullpath}, Error:{failure.Message}");
        }
        return null;
    }

    public static string ReadString(string fullpath) => Encoding.UTF8.GetString(ReadFile(fullpath) ?? []);

    public static string ReadStringASCII(string fullpath) => Encoding.ASCII.GetString(ReadFile(fullpath) ?? []);

    /// <summary>Replaces the file, with its folder if need be; answers the bytes written, or -1.</summary>
    public static int SaveFile(string fullpath, byte[]? content)
    {
        try
        {
            if (PathUtils.GetParentDir(fullpath) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            File.WriteAllBytes(fullpath, content ?? []);
            return content?.Length ?? 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Debugger.LogError(LOG_TAG, nameof(SaveFile), $"SaveFile() Path:{fullpath}, Error:{failure.Message}");
            return -1;
        }
    }

    public static int SaveFile(string fullpath, string content) => SaveFile(fullpath, Encoding.UTF8.GetBytes(content));
}

using System.Text;
using System.Text.Json;
using Yearlight.Platform;

namespace Yearlight.Core.Files;

/// <summary>Whole files, where what fails is logged and never thrown, and objects as bytes to put into them.</summary>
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

    public static string ReadStringASCII(string fullpath) => Encoding.ASCII.GetString(ReadFile(fullpath) ?? []);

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

    /// <summary>An object behind the name of its type; nothing for nothing.</summary>
    public static byte[]? SerializeToBinary(object? obj) =>
        obj == null ? null : JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, object> { [obj.GetType().ToString()] = obj }, ObjectFormat.Options);

    /// <exception cref="InvalidCastException">The bytes hold something else.</exception>
    public static T? DeserializeWithBinary<T>(byte[]? data)
    {
        if (data == null) return default;
        try
        {
            (string name, JsonElement record) = (JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(data) ?? []).FirstOrDefault();
            Type? type = ObjectFormat.KindsOf(typeof(T)).Prepend(typeof(T)).FirstOrDefault(kind => kind.ToString() == name);
            return type != null ? (T?)record.Deserialize(type, ObjectFormat.Options) : throw new InvalidCastException($"This is no {typeof(T).Name}, but \"{name}\".");
        }
        catch (JsonException failure)
        {
            throw new InvalidCastException($"This is no {typeof(T).Name}: {failure.Message}", failure);
        }
    }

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

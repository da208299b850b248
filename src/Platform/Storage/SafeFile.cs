namespace Yearlight.Platform.Storage;

/// <summary>Files that survive a crash in the middle of writing: the new text takes the old one's place at once or not at all.</summary>
public static class SafeFile
{
    private const string Previous = ".previous", Unfinished = ".new";

    /// <summary>Replaces a file and keeps what it held before beside it.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        string unfinished = path + Unfinished;
        using (var stream = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(path)) File.Replace(unfinished, path, path + Previous, ignoreMetadataErrors: true);
        else File.Move(unfinished, path);
    }

    /// <summary>
    /// What the file holds as the reader understands it. When it is missing or the reader fails,
    /// the content before it; null when neither can be read.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> reader) where T : class =>
        TryRead(path, reader) ?? TryRead(path + Previous, reader);

    /// <summary>Removes the file and its earlier content.</summary>
    public static void Delete(string path)
    {
        File.Delete(path);
        File.Delete(path + Previous);
    }

    private static T? TryRead<T>(string path, Func<byte[], T?> reader) where T : class
    {
        if (!File.Exists(path)) return null;
        try
        {
            return reader(File.ReadAllBytes(path));
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            Log.Error($"\"{path}\" cannot be read", failure);
            return null;
        }
    }
}

namespace Yearlight.Platform.Storage;

/// <summary>
/// The player's files, which nobody else on the machine may read. They survive a crash in the middle of writing: the new text takes
/// the old one's place at once or not at all.
/// </summary>
public static class SafeFile
{
    private const string Previous = ".previous", Unfinished = ".new";

    /// <summary>Replaces a file and keeps what it held before beside it.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        string unfinished = path + Unfinished;
        using (FileStream stream = CreateOwn(unfinished))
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

    /// <summary>Removes the file and its earlier content. That one goes first: it must not come back as the present one.</summary>
    public static void Delete(string path)
    {
        File.Delete(path + Previous);
        File.Delete(path);
    }

    /// <summary>An empty file that is its owner's alone from the first moment on.</summary>
    private static FileStream CreateOwn(string path)
    {
        File.Delete(path);              // one that a crash has left keeps its rights
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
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

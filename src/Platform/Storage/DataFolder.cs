namespace Yearlight.Platform.Storage;

/// <summary>The folder that keeps the player's data between runs.</summary>
public sealed class DataFolder(string path)
{
    /// <summary>Names another folder than the system's usual one.</summary>
    public const string PathVariable = "YEARLIGHT_DATA";

    private const string FolderName = "yearlight", ClaimName = "in-use";

    /// <summary>Bytes that a player's saves may need.</summary>
    private const int RoomForSaves = 64 << 10;

    /// <summary>Held open as long as the program runs: the system lets go of it however that ends.</summary>
    private FileStream? _claim;

    public string Path { get; } = path;

    /// <summary>
    /// The data is not this program's, mostly because another copy of the game is running. This one begins with it and keeps its
    /// changes to itself: whichever saved last would undo what was earned in the other.
    /// </summary>
    public bool IsBorrowed { get; private set; }

    /// <summary>Why nothing can be kept here, as far as the start could tell: no right to write, or no room.</summary>
    public Exception? Fault { get; private set; }

    /// <summary>
    /// The folder of this player on this machine: as the variable says, else below XDG_DATA_HOME,
    /// else where the system keeps the data of applications.
    /// </summary>
    public static DataFolder OfPlayer(Func<string, string?>? environment = null)
    {
        environment ??= Environment.GetEnvironmentVariable;
        if (environment(PathVariable) is { Length: > 0 } own) return new DataFolder(System.IO.Path.GetFullPath(own));
        string? home = environment("XDG_DATA_HOME");
        if (!System.IO.Path.IsPathRooted(home))
            home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return new DataFolder(System.IO.Path.Combine(home!, FolderName));
    }

    /// <summary>Makes the folder this program's own, unless another program has done so, and tries whether it takes what will be saved.</summary>
    public DataFolder Claim()
    {
        string claim = System.IO.Path.Combine(Path, ClaimName);
        try
        {
            Create(Path);
            _claim ??= new FileStream(claim, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, bufferSize: 0);
            _claim.Write(new byte[RoomForSaves]);
            _claim.SetLength(0);
        }
        catch (IOException) when (_claim == null && System.IO.File.Exists(claim))
        {
            IsBorrowed = true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fault = failure;
            Log.Error($"Nothing can be saved in {Path}", failure);
        }
        return this;
    }

    /// <summary>Leaves the data as it is, whatever this program saves.</summary>
    public DataFolder Borrow()
    {
        IsBorrowed = true;
        return this;
    }

    /// <summary>The full path of a file in the folder, which is made if the machine allows it; else writing the file says why not.</summary>
    public string File(string name)
    {
        string full = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        if (!full.StartsWith(System.IO.Path.GetFullPath(Path) + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"\"{name}\" lies outside the data folder.", nameof(name));
        try
        {
            Create(System.IO.Path.GetDirectoryName(full)!);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"No folder for {full}: {failure.Message}");
        }
        return full;
    }

    public override string ToString() => Path;

    /// <summary>What lies in it is nobody else's business: saves, and the key to the player's account.</summary>
    private static void Create(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}

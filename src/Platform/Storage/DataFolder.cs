namespace Yearlight.Platform.Storage;

/// <summary>The folder that keeps the player's data between runs.</summary>
public sealed class DataFolder(string path)
{
    /// <summary>Names another folder than the system's usual one.</summary>
    public const string PathVariable = "YEARLIGHT_DATA";

    private const string FolderName = "yearlight", ClaimName = "in-use";

    /// <summary>Held open as long as the program runs: the system lets go of it however that ends.</summary>
    private FileStream? _claim;

    public string Path { get; } = path;

    /// <summary>
    /// The data is that of another running copy of the game. This one begins with it and keeps its changes to itself: whichever
    /// saved last would undo what was earned in the other.
    /// </summary>
    public bool IsBorrowed { get; private set; }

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

    /// <summary>Makes the folder this program's own, unless another program has done so.</summary>
    public DataFolder Claim()
    {
        try
        {
            _claim ??= new FileStream(File(ClaimName), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            IsBorrowed = true;
        }
        catch (UnauthorizedAccessException)
        {
            // Nobody can write here. Each save will say so.
        }
        return this;
    }

    /// <summary>The full path of a file in the folder, which exists after this call.</summary>
    public string File(string name)
    {
        string full = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        if (!full.StartsWith(System.IO.Path.GetFullPath(Path) + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"\"{name}\" lies outside the data folder.", nameof(name));
        Create(System.IO.Path.GetDirectoryName(full)!);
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

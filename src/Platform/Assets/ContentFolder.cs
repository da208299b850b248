namespace Yearlight.Platform.Assets;

/// <summary>Where the built content lies.</summary>
public static class ContentFolder
{
    public const string Variable = "YEARLIGHT_CONTENT";

    /// <summary>The folder named by the environment, else the one built beside the solution, else the one beside the program.</summary>
    public static string? Find()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named) return Directory.Exists(named) ? named : null;
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "Yearlight.slnx")) && Folder(at.FullName, "artifacts", "content") is { } built) return built;
        return Folder(AppContext.BaseDirectory, "content");
    }

    private static string? Folder(params string[] parts) => Path.Combine(parts) is var path && Directory.Exists(path) ? path : null;
}

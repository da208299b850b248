namespace Yearlight.Platform.Assets;

/// <summary>Where the built content lies.</summary>
public static class ContentFolder
{
    public const string Variable = "YEARLIGHT_CONTENT";

    /// <summary>The content is that of the project around the program, where ./play builds what is missing.</summary>
    public static bool IsBuiltHere => BesideProgram == null && Project != null;

    private static string? BesideProgram => Folder(AppContext.BaseDirectory, "content");

    /// <summary>The folder that holds the solution, somewhere above the program.</summary>
    private static string? Project
    {
        get
        {
            for (DirectoryInfo? at = new(AppContext.BaseDirectory); at != null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Yearlight.slnx"))) return at.FullName;
            return null;
        }
    }

    /// <summary>The folder named by the environment, else the one beside the program, else the one built beside the solution.</summary>
    public static string? Find()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named) return Directory.Exists(named) ? named : null;
        return BesideProgram ?? (Project is { } project ? Folder(project, "artifacts", "content") : null);
    }

    /// <summary>Takes away the mark by which ./play sees that all is built: at its next start it looks at every bundle.</summary>
    /// <param name="bundles">The folder in which they lie.</param>
    public static void AskForBuild(string bundles)
    {
        try
        {
            File.Delete(Path.Combine(bundles, "..", ".built"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The content cannot be marked as broken: {failure.Message}");
        }
    }

    private static string? Folder(params string[] parts) => Path.Combine(parts) is var path && Directory.Exists(path) ? path : null;
}

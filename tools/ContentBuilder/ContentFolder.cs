namespace Yearlight.ContentBuilder;

/// <summary>Finds the folder with everything that designers write, above the program.</summary>
public static class ContentFolder
{
    public static string Path { get; } = Find();

    public static string Fighters => In("fighters");

    public static string In(params string[] parts) => System.IO.Path.Combine([Path, .. parts]);

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            string content = System.IO.Path.Combine(folder.FullName, "content");
            if (Directory.Exists(System.IO.Path.Combine(content, "fighters", "shared"))) return content;
        }
        throw new DirectoryNotFoundException("The folder 'content' with the fighters is missing above the program.");
    }
}

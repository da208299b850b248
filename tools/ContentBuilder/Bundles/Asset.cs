namespace Yearlight.ContentBuilder.Bundles;

/// <summary>One thing that the game asks a bundle for by its name.</summary>
/// <param name="Type">"picture", "json", "text", "sound", "music" or "font".</param>
/// <param name="File">What it is called inside the bundle.</param>
/// <param name="Content">Reads or makes its bytes.</param>
public sealed record Asset(string Name, string Type, string File, Func<byte[]> Content)
{
    private static readonly Dictionary<string, string> Types = new()
    {
        [".png"] = "picture", [".json"] = "json", [".wav"] = "sound", [".ogg"] = "music", [".otf"] = "font", [".ttf"] = "font",
        [".txt"] = "text", [".frag"] = "text",
    };

    /// <summary>Texts shrink well; pictures and sounds are packed already, and are read faster as they are.</summary>
    public bool ShrinksWell => Type is "json" or "text";

    /// <summary>A file as it is.</summary>
    public static Asset Of(string path, string? name = null)
    {
        string end = Path.GetExtension(path);
        name ??= Path.GetFileNameWithoutExtension(path);
        return new(name, Types[end], name + end, () => System.IO.File.ReadAllBytes(path));
    }

    /// <summary>Data that the builder has put together.</summary>
    public static Asset Json(string name, Func<byte[]> content) => new(name, "json", name + ".json", content);
}

using System.Text.Json;
using SkiaSharp;
using Yearlight.ContentBuilder.Bundles;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>The theme file: every colour, type size and distance of the interface comes from there.</summary>
public static class Theme
{
    private static readonly string[] FontFolders =
        [Environment.GetEnvironmentVariable("YEARLIGHT_FONTS") ?? "", "/usr/share/fonts", "/usr/local/share/fonts",
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts)];

    private static readonly JsonElement Root = JsonSerializer.SerializeToElement(JsonText.Read("screens", "theme.json"));
    private static readonly Dictionary<string, SKColor> Colours =
        Root.GetProperty("colours").EnumerateObject().ToDictionary(c => c.Name, c => Read(c.Name, c.Value.GetString()!));
    private static readonly Dictionary<string, (string Face, float Size)> Styles = Root.GetProperty("text").EnumerateObject()
        .ToDictionary(s => s.Name, s => (s.Value.GetProperty("font").GetString()!, s.Value.GetProperty("size").GetSingle()));

    /// <summary>How far everything leans to the right for each unit of height.</summary>
    public static readonly float Lean = Root.GetProperty("lean").GetSingle();

    /// <summary>All faces: the leaning one for names and numbers, those for sentences and typed text, the heavy one for big words.</summary>
    public static readonly FontFile[] Fonts =
    [
        Find("display", "SmileySans-Oblique.ttf", "fonts-smiley-sans"),
        Find("body", "NotoSansCJK-Bold.ttc", "fonts-noto-cjk"),
        Find("plain", "NotoSansCJK-Regular.ttc", "fonts-noto-cjk"),
        Find("word", "NotoSansCJK-Black.ttc", "fonts-noto-cjk-extra"),
    ];

    public static readonly SKTypeface Display = Face("display"), Body = Face("body"), Plain = Face("plain"), Word = Face("word");

    /// <summary>A colour by its name in the theme or as "#rrggbb"; "lamp/60" is 60 percent of it.</summary>
    public static SKColor Colour(string name)
    {
        var parts = name.Split('/');
        var colour = Colours.TryGetValue(parts[0], out var known) ? known : SKColor.Parse(parts[0]);
        return parts.Length > 1 ? colour.WithAlpha((byte)(int.Parse(parts[1]) * 255 / 100)) : colour;
    }

    /// <summary>Face and size of a text style.</summary>
    public static (SKTypeface Face, float Size) Style(string name)
    {
        var (face, size) = Styles[name];
        return (face switch { "display" => Display, "body" => Body, _ => Plain }, size);
    }

    private static SKColor Read(string name, string colour) =>
        SKColor.TryParse(colour, out var read) ? read : throw new InvalidDataException($"screens/theme.json: {name}: '{colour}' is no colour: write #rrggbb");

    private static SKTypeface Face(string name)
    {
        var font = Fonts.Single(f => f.Name == name);
        return SKTypeface.FromFile(font.Path, font.Face);
    }

    private static FontFile Find(string name, string file, string package)
    {
        string path = FontFolders.Where(Directory.Exists).SelectMany(f =>
            Directory.EnumerateFiles(f, file, SearchOption.AllDirectories)).FirstOrDefault() ?? throw new FileNotFoundException(
            $"The font {file} is missing. Install the package {package}, or name a folder in YEARLIGHT_FONTS.");
        // Font collections hold a face for each language; the third one is Simplified Chinese.
        return new(name, path, file.EndsWith(".ttc", StringComparison.Ordinal) ? 2 : 0);
    }
}

using System.Numerics;
using System.Text.Json;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>The look of the whole interface: colours, kinds of text, fonts and drawn pieces by their names.</summary>
public sealed class Theme
{
    private readonly Dictionary<string, Colour> _colours = [];
    private readonly Dictionary<string, TextStyle> _texts = [];
    private readonly Dictionary<string, Piece> _pieces = [];
    private readonly HashSet<string> _missing = [];
    private bool _isLoaded;

    /// <summary>The theme that new nodes take their look from; empty until one is loaded.</summary>
    public static Theme Current { get; set; } = new();

    /// <summary>The letters of the fonts; the desktop draws them.</summary>
    public static IGlyphs Glyphs { get; set; } = new PlainGlyphs();

    /// <summary>How far everything leans to the right for each unit of height.</summary>
    public float Lean { get; private set; } = 0.3f;

    /// <summary>Reads the theme and its pieces from the bundle "screens".</summary>
    public static Theme Load(Bundle screens)
    {
        Theme theme = new();
        theme.ReadTheme(Json(screens, "theme"));
        theme.ReadPieces(Json(screens, "pieces"), screens);
        theme._isLoaded = true;
        return theme;
    }

    /// <summary>A colour by its name or as "#rrggbb"; "lamp/60" covers 60 percent.</summary>
    public Colour Colour(string name)
    {
        if (_colours.TryGetValue(name, out Colour known)) return known;
        string[] parts = name.Split('/');
        Colour colour = parts[0].StartsWith('#') ? Drawing.Colour.Parse(parts[0]) : _colours.GetValueOrDefault(parts[0], Drawing.Colour.White);
        if (parts.Length > 1) colour = colour.WithAlpha(int.Parse(parts[1]) / 100f);
        else if (!name.StartsWith('#')) Miss("colour", name);
        return _colours[name] = colour;
    }

    public TextStyle Text(string name)
    {
        if (_texts.TryGetValue(name, out TextStyle? known)) return known;
        Miss("kind of text", name);
        return _texts[name] = new TextStyle("body", 20);
    }

    public IReadOnlyCollection<Piece> Pieces => _pieces.Values;

    /// <summary>A piece by its name; an empty one when there is none, so that a screen still works.</summary>
    public Piece Piece(string name)
    {
        if (_pieces.TryGetValue(name, out Piece? known)) return known;
        Miss("piece", name);
        return _pieces[name] = new Piece(name, null, new Vector2(40));
    }

    private void Miss(string kind, string name)
    {
        if (_isLoaded && _missing.Add(name)) Log.Warning($"The theme has no {kind} \"{name}\".");
    }

    private static JsonElement Json(Bundle screens, string name)
    {
        TextAsset text = screens.Get<TextAsset>(name) ?? throw new InvalidDataException($"The bundle {screens.Name} lacks {name}.json. Build the content again.");
        return JsonDocument.Parse(text.Bytes).RootElement;
    }

    private void ReadTheme(JsonElement theme)
    {
        Lean = theme.GetProperty("lean").GetSingle();
        foreach (JsonProperty colour in theme.GetProperty("colours").EnumerateObject())
            _colours[colour.Name] = Drawing.Colour.Parse(colour.Value.GetString()!);
        foreach (JsonProperty text in theme.GetProperty("text").EnumerateObject())
            _texts[text.Name] = new TextStyle(text.Value.GetProperty("font").GetString()!, text.Value.GetProperty("size").GetSingle());
    }

    private void ReadPieces(JsonElement pieces, Bundle screens)
    {
        float density = pieces.GetProperty("scale").GetSingle();
        foreach (JsonProperty piece in pieces.GetProperty("pieces").EnumerateObject())
        {
            float[] size = Numbers(piece.Value, "size");
            _pieces[piece.Name] = new Piece(piece.Name, screens.Get<Picture>(piece.Name), new Vector2(size[0], size[1]))
            {
                Density = density,
                Slice = EdgesOf(piece.Value, "slice"),
                Bleed = EdgesOf(piece.Value, "bleed"),
                Upright = piece.Value.TryGetProperty("upright", out JsonElement upright) && upright.ValueKind == JsonValueKind.True,
            };
        }
    }

    private static Edges EdgesOf(JsonElement piece, string name) =>
        Numbers(piece, name) is [var left, var top, var right, var bottom] ? new Edges(left, top, right, bottom) : default;

    private static float[] Numbers(JsonElement piece, string name) =>
        piece.TryGetProperty(name, out JsonElement list) && list.ValueKind == JsonValueKind.Array ? [.. list.EnumerateArray().Select(n => n.GetSingle())] : [];
}

using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Ui;

namespace Yearlight.Desktop.Ui;

/// <summary>
/// Draws letters with the real outlines for the real pixel size, once each, and keeps them on shared sheets.
/// A letter that a font lacks comes from the font for sentences.
/// </summary>
public sealed class FontGlyphs : IGlyphs, IDisposable
{
    private const string Fallback = "body";

    /// <summary>Sizes and rims are kept in steps of a quarter pixel.</summary>
    private const float Steps = 4;

    /// <summary>Large files: they are read while the window opens.</summary>
    private readonly Dictionary<string, Task<Outlines>> _fonts = [];
    private readonly Dictionary<(string Font, int Letter), float> _advances = [];
    private readonly Dictionary<(string Font, int Letter, int Size, int Rim), Glyph> _drawn = [];
    private readonly GlyphSheets _sheets;

    /// <param name="fonts">The bundle "fonts", whose fonts have the names that the theme uses.</param>
    public FontGlyphs(GraphicsDevice device, Bundle fonts)
    {
        _sheets = new GlyphSheets(device);
        foreach (AssetEntry entry in fonts.Entries)
            if (fonts.Get<FontFile>(entry.Name) is { } font) _fonts[entry.Name] = Task.Run(() => new Outlines(font));
    }

    public float Advance(string font, int letter)
    {
        if (_advances.TryGetValue((font, letter), out float known)) return known;
        return _advances[(font, letter)] = FontFor(font, letter)?.Advance(letter) ?? 0.5f;
    }

    public Glyph Draw(string font, int letter, float pixels, float rim)
    {
        var key = (font, letter, (int)MathF.Round(pixels * Steps), (int)MathF.Round(rim * Steps));
        if (_drawn.TryGetValue(key, out Glyph known)) return known;
        return _drawn[key] = Rasterise(font, letter, key.Item3 / Steps, key.Item4 / Steps);
    }

    /// <summary>Drops all drawn letters, as after the window has changed its size.</summary>
    public void Forget()
    {
        _drawn.Clear();
        _sheets.Clear();
    }

    public void Dispose() => _sheets.Clear();

    private Glyph Rasterise(string font, int letter, float pixels, float rim)
    {
        if (pixels < 1 || FontFor(font, letter)?.Draw(letter, pixels) is not { } shape) return default;
        if (rim > 0) shape = shape.Grow(rim);
        (Picture sheet, Area part) = _sheets.Add(shape);
        return new Glyph(sheet, part, new Vector2(shape.Left, shape.Top));
    }

    private Outlines? FontFor(string font, int letter)
    {
        Outlines? own = Find(font);
        return own?.Has(letter) == true ? own : Find(Fallback) ?? own;
    }

    private Outlines? Find(string font) => _fonts.GetValueOrDefault(font)?.GetAwaiter().GetResult();
}

using Yearlight.Platform.Assets;
using static StbTrueTypeSharp.StbTrueType;

namespace Yearlight.Desktop.Ui;

/// <summary>The shapes of one font.</summary>
internal sealed unsafe class Outlines
{
    private readonly stbtt_fontinfo _font;

    public Outlines(FontFile file) =>
        _font = CreateFont(file.ReadBytes(), 0) ?? throw new InvalidDataException($"The font {file.Name} cannot be read. Build the content again.");

    public bool Has(int letter) => stbtt_FindGlyphIndex(_font, letter) != 0;

    /// <summary>How far the next letter stands, in a font of size 1.</summary>
    public float Advance(int letter)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(_font, stbtt_FindGlyphIndex(_font, letter), &advance, &bearing);
        return advance * stbtt_ScaleForMappingEmToPixels(_font, 1);
    }

    /// <summary>The covered pixels; none for a letter without a picture.</summary>
    public Shape? Draw(int letter, float pixels)
    {
        float scale = stbtt_ScaleForMappingEmToPixels(_font, pixels);
        int glyph = stbtt_FindGlyphIndex(_font, letter), left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(_font, glyph, scale, scale, &left, &top, &right, &bottom);
        int width = right - left, height = bottom - top;
        if (width <= 0 || height <= 0) return null;
        byte[] cover = new byte[width * height];
        fixed (byte* pixel = cover) stbtt_MakeGlyphBitmap(_font, pixel, width, height, width, scale, scale, glyph);
        return new Shape(cover, width, height, left, top);
    }
}

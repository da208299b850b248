namespace Yearlight.Platform.Ui;

/// <summary>Stands in where nothing is drawn: Chinese characters are as wide as high, others half as wide.</summary>
public sealed class PlainGlyphs : IGlyphs
{
    public float Advance(string font, int letter) => letter < 0x2E80 ? 0.5f : 1;

    public Glyph Draw(string font, int letter, float pixels, float rim) => default;
}

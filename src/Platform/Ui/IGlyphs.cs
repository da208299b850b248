namespace Yearlight.Platform.Ui;

/// <summary>Letters of the game's fonts: how wide they are, and as pictures for the size in which the window shows them.</summary>
public interface IGlyphs
{
    /// <summary>How far the next letter stands from this one, in a font of size 1.</summary>
    float Advance(string font, int letter);

    /// <summary>The letter as a white picture.</summary>
    /// <param name="pixels">Size of the font in pixels of the window.</param>
    /// <param name="rim">Pixels by which the shape grows to all sides: the outline that is drawn behind a letter.</param>
    Glyph Draw(string font, int letter, float pixels, float rim);
}

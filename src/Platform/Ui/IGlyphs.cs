using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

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

/// <summary>A drawn letter.</summary>
/// <param name="Sheet">None for letters without a picture, such as the space.</param>
/// <param name="Part">Its pixels on the sheet.</param>
/// <param name="Offset">Pixels from the place of the pen on the base line to the picture's upper left corner; y points down.</param>
public readonly record struct Glyph(Picture? Sheet, Area Part, Vector2 Offset);

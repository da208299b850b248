using System.Numerics;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>Draws single letters of one font and size, pixel on pixel where the text stands still.</summary>
/// <param name="scale">Pixels for a unit of the text's node, for which the letters are drawn.</param>
internal readonly struct Lettering(UiPainter painter, string font, float size, float scale)
{
    /// <param name="pen">On the base line, in the node's space.</param>
    /// <param name="rim">How far a rim reaches; 0 draws the letter itself.</param>
    public void Paint(int letter, Vector2 pen, in Colour colour, float rim)
    {
        Glyph glyph = Theme.Glyphs.Draw(font, letter, size * scale, rim * scale);
        if (glyph.Sheet == null) return;
        float unit = 1 / scale;
        Vector2 at = Rest(pen) + new Vector2(glyph.Offset.X, -glyph.Offset.Y - glyph.Part.Height) * unit;
        painter.Draw(glyph.Sheet, glyph.Part, new Area(at.X, at.Y, glyph.Part.Width * unit, glyph.Part.Height * unit), colour);
    }

    private Vector2 Rest(Vector2 pen)
    {
        Matrix3x2 place = painter.Place;
        if (place.M12 != 0 || MathF.Abs(place.M22 * painter.Density - scale) > 0.001f * scale) return pen;
        Vector2 canvas = Vector2.Transform(pen, place);
        return pen + (painter.Snap(canvas) - canvas) / new Vector2(place.M11, place.M22);
    }
}

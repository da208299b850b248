using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Colours that a picture takes on while it is loaded: the second player's.</summary>
/// <param name="Cubes">For every colour of the picture, what to add to it.</param>
/// <param name="IsLight">The picture is a sheet of light.</param>
public sealed record PictureDye(Picture Cubes, bool IsLight)
{
    /// <summary>Cells along each side of a cube. There is a cube for each dye, and one for light.</summary>
    private const int Size = 32, Dyes = 8, Shift = 3;

    /// <summary>
    /// Recolours premultiplied pixels in their place. Covers from 248 to 255 are opaque; their last bits tell which dye a
    /// pixel belongs to.
    /// </summary>
    public static void Apply(ReadOnlySpan<byte> cubes, Span<byte> pixels, bool isLight)
    {
        for (int at = 0; at < pixels.Length; at += 4)
        {
            Span<byte> pixel = pixels.Slice(at, 4);
            int full = Math.Max(Math.Max(pixel[0], pixel[1]), Math.Max(pixel[2], pixel[3]));
            if (full == 0) continue;
            int layer = isLight ? Dyes : 255 - pixel[3] < Dyes ? 255 - pixel[3] : 0;
            int entry = ((layer * Size + Cell(pixel[1], full)) * Size * Size + Cell(pixel[2], full) * Size + Cell(pixel[0], full)) * 4;
            for (int i = 0; i < 3; i++)
                pixel[i] = (byte)Math.Clamp(pixel[i] + (cubes[entry + i] - 128) * 2 * full / 255, 0, full);
        }
    }

    private static int Cell(byte channel, int full) => channel * 255 / full >> Shift;
}

using StbImageSharp;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Desktop.Drawing;

/// <summary>Turns picture files into pixels, in second colours where a picture asks for them.</summary>
internal static class PictureReader
{
    public static Pixels Read(Picture picture)
    {
        Pixels pixels = Decode(picture);
        if (picture.Dye is { } dye) Recolour(pixels, dye);
        return pixels;
    }

    private static Pixels Decode(Picture picture)
    {
        byte[] file = picture.ReadBytes();
        if (PngReader.TryRead(file) is { } pixels) return pixels;
        ImageResult image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
        return new Pixels(image.Width, image.Height, image.Data);
    }

    private static void Recolour(Pixels pixels, PictureDye dye)
    {
        byte[] cubes = Decode(dye.Cubes).Data;
        int row = pixels.Width * 4;
        Parallel.For(0, pixels.Height, y => PictureDye.Apply(cubes, pixels.Data.AsSpan(y * row, row), dye.IsLight));
    }
}

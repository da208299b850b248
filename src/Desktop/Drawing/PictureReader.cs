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
        Pixels copy = new(image.Width, image.Height);
        image.Data.CopyTo(copy.Data);
        return copy;
    }

    private static void Recolour(Pixels pixels, PictureDye dye)
    {
        using Pixels cubes = Decode(dye.Cubes);
        Parallel.For(0, pixels.Height, y => PictureDye.Apply(cubes.Data, pixels.Data.Slice(y * pixels.Row, pixels.Row), dye.IsLight));
    }
}

using StbImageSharp;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Desktop.Drawing;

/// <summary>Turns picture files into pixels, in second colours where a picture asks for them.</summary>
internal static class PictureReader
{
    public static ImageResult Read(Picture picture)
    {
        ImageResult image = ImageResult.FromMemory(picture.ReadBytes(), ColorComponents.RedGreenBlueAlpha);
        if (picture.Dye is { } dye) Recolour(image, dye);
        return image;
    }

    private static void Recolour(ImageResult image, PictureDye dye)
    {
        byte[] cubes = ImageResult.FromMemory(dye.Cubes.ReadBytes(), ColorComponents.RedGreenBlueAlpha).Data;
        int row = image.Width * 4;
        Parallel.For(0, image.Height, y => SecondColours.Apply(cubes, image.Data.AsSpan(y * row, row), dye.IsLight));
    }
}

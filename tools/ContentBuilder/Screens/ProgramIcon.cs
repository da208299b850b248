using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>The burning lamp as the picture of the Windows program, drawn anew for each size in which the system shows it.</summary>
public static class ProgramIcon
{
    /// <summary>Units of the lamp, with a little air.</summary>
    private const float Height = 70;

    private const int HeadSize = 6, EntrySize = 16;

    private static readonly int[] Sides = [16, 24, 32, 48, 64, 256];

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, "yearlight.ico")));
        byte[][] pictures = [.. Sides.Select(Draw)];
        file.Write([0, 0, 1, 0, (byte)Sides.Length, 0]);
        int at = HeadSize + EntrySize * Sides.Length;
        foreach ((int side, byte[] picture) in Sides.Zip(pictures))
        {
            file.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);        // 256 is written as 0
            file.Write(picture.Length);
            file.Write(at);
            at += picture.Length;
        }
        foreach (byte[] picture in pictures) file.Write(picture);
    }

    private static byte[] Draw(int side)
    {
        using SKBitmap bitmap = Pictures.New(side, side);
        using var canvas = new SKCanvas(bitmap);
        Ornaments.Lamp(canvas, side / 2f, side / Height, side / Height, lit: true);
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

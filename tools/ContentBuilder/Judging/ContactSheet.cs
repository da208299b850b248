/*
 * Lays pictures out in a grid on one bitmap. Draw moves the canvas origin to a cell, clips to it,
 * fills it and calls back, so callers paint as if the cell were a canvas of its own. Of builds on
 * Draw and fits whole bitmaps into the cells. The finished sheet is not disposed here; that is
 * left to the caller.
 */
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Screens;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Pictures in a grid, each with its name below, on a quiet ground.</summary>
public static class ContactSheet
{
    private static readonly SKColor Light = new(0x9a, 0x9f, 0xa8), Dark = new(0x92, 0x97, 0xa1), Ink = new(0x1e, 0x1e, 0x2a);

    /// <param name="draw">Draws the i-th picture into its cell.</param>
    public static SKBitmap Draw(IReadOnlyList<string> names, int columns, int width, int height, Action<SKCanvas, int> draw)
    {
        // Narrows the sheet when there are fewer names than columns. The list needs at least one
        // name, because the result is a divisor below.
        columns = Math.Min(columns, names.Count);
        // Rounds the rows up: 14 names in 5 columns give (14 + 4) / 5 = 3.
        var sheet = Pictures.New(columns * width, (names.Count + columns - 1) / columns * height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Light);
        for (int i = 0; i < names.Count; i++)
        {
            int column = i % columns, row = i / columns;
            canvas.Save();
            canvas.Translate(column * width, row * height);
            canvas.ClipRect(SKRect.Create(width, height));
            canvas.Clear((column + row) % 2 == 0 ? Light : Dark);
            draw(canvas, i);
            // Comes after the picture, which could otherwise cover the name.
            Lettering.Text(canvas, names[i], 8, height - 13, Theme.Display, 18, SKColors.White, edge: Ink);
            canvas.Restore();
        }
        return sheet;
    }

    /// <summary>Whole pictures, scaled into their cells.</summary>
    public static SKBitmap Of(IReadOnlyList<(string Name, SKBitmap Picture)> pictures, int columns, int width, int height) =>
        Draw([.. pictures.Select(p => p.Name)], columns, width, height, (canvas, i) =>
        {
            var picture = pictures[i].Picture;
            // The smaller ratio keeps the whole picture inside: 1280x720 in a 426x240 cell is
            // scaled by about .333, the width deciding.
            float scale = MathF.Min(width / (float)picture.Width, height / (float)picture.Height);
            using var image = SKImage.FromBitmap(picture);
            var target = SKRect.Create((width - picture.Width * scale) / 2, (height - picture.Height * scale) / 2, picture.Width * scale,
                picture.Height * scale);
            canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });
}

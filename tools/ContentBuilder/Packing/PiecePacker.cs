using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Screens;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes the parts of the interface and `pieces.json`.</summary>
public static class PiecePacker
{
    public static void Write(string folder)
    {
        Cores.ForEach(PieceSet.All.Pieces, piece =>
        {
            using var bitmap = Pictures.New(piece.Image.Width, piece.Image.Height);
            piece.Image.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
            PngFile.Write(Path.Combine(folder, piece.Name + ".png"), bitmap);
        });
        JsonFile.Write(Path.Combine(folder, "pieces.json"), new
        {
            PieceSet.Scale,
            Pieces = PieceSet.All.Pieces.ToDictionary(p => p.Name, p => new
            {
                Size = new[] { p.Width, p.Height },
                Slice = p.Stretches ? p.Slice : null,
                Bleed = p.Bleed.Any(b => b > 0) ? p.Bleed : null,
                Upright = p.IsUpright ? true : (bool?)null,
                p.Use,
            }),
        });
    }
}

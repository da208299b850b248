using SkiaSharp;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>A film as a game gets it: its frames side by side on one sheet, and the light they give off.</summary>
/// <param name="Frames">Each frame's place on the sheet, and its anchor from there.</param>
/// <param name="Glow">Light on black at a quarter of the size, in cells of equal size.</param>
/// <param name="Cell">Size of the common box of all frames; a cell of the glow is a quarter of it.</param>
/// <param name="Anchor">The anchor inside the common box.</param>
public sealed record PressedFilm(
    Film Film, SKBitmap Sheet, SKBitmap Glow, (SKRectI Box, SKPointI Anchor)[] Frames, SKSizeI Cell, int Columns, SKPointI Anchor)
{
    /// <summary>Draws one frame as a game does: the painted layer, then its light added.</summary>
    public void Draw(SKCanvas canvas, int frame, float x, float y, float scale = 1)
    {
        var (box, anchor) = Frames[frame];
        using var sheet = SKImage.FromBitmap(Sheet);
        using var glow = SKImage.FromBitmap(Glow);
        using var adding = new SKPaint { BlendMode = SKBlendMode.Plus };
        int width = Cell.Width / FilmPress.GlowScale, height = Cell.Height / FilmPress.GlowScale;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale, scale);
        canvas.DrawImage(sheet, box, SKRect.Create(-anchor.X, -anchor.Y, box.Width, box.Height),
            new SKSamplingOptions(SKFilterMode.Linear));
        canvas.DrawImage(glow, SKRect.Create(frame % Columns * width, frame / Columns * height, width, height),
            SKRect.Create(-Anchor.X, -Anchor.Y, Cell.Width, Cell.Height), new SKSamplingOptions(SKFilterMode.Linear), adding);
        canvas.Restore();
    }
}

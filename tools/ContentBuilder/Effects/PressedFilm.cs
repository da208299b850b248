using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>A film as pictures of equal size that stand at its anchor.</summary>
/// <param name="Lights">What each picture gives off, at a quarter of its size.</param>
public sealed record PressedFilm(Film Film, Sprite[] Pictures, Sprite[] Lights)
{
    /// <summary>Draws one frame as a game does: the painted layer, then its light added.</summary>
    public void Draw(SKCanvas canvas, int frame, float x, float y, float scale = 1)
    {
        using var adding = new SKPaint { BlendMode = SKBlendMode.Plus };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale, scale);
        Draw(canvas, Pictures[frame], 1, null);
        Draw(canvas, Lights[frame], FilmPress.GlowScale, adding);
        canvas.Restore();
    }

    private static void Draw(SKCanvas canvas, Sprite sprite, int scale, SKPaint? paint)
    {
        using var bitmap = Drawing.Pictures.From(sprite);
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(-sprite.Foot.X * scale, -sprite.Foot.Y * scale, sprite.Width * scale, sprite.Height * scale),
            new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}

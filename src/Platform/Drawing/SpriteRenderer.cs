using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing;

/// <summary>Shows one sprite at the object's place.</summary>
public sealed class SpriteRenderer : SceneRenderer
{
    public Sprite? Sprite { get; set; }

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool Adds { get; set; }

    public override IEnumerable<Picture> Pictures => Sprite is { } sprite ? [sprite.Picture] : [];

    protected internal override void Paint(Brush brush)
    {
        if (Sprite is not { } sprite) return;
        float scale = 1 / sprite.PixelsPerUnit;
        brush.Draw(sprite.Picture, new Area(sprite.X, sprite.Y, sprite.Width, sprite.Height),
            new Area(-sprite.Pivot.X * scale, (sprite.Pivot.Y - sprite.Height) * scale, sprite.Width * scale, sprite.Height * scale),
            Colour.White, Adds);
    }
}

using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Ui;

/// <summary>Takes what nodes draw, cuts it at the edges of scrolled views, and hands it to a brush in canvas units.</summary>
public sealed class UiPainter(Brush brush)
{
    private static readonly byte[] WhitePixel = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAQAAAAECAYAAACp8Z5+AAAAD0lEQVR42mP4jwYYSBcAAHg8P8HhlZXvAAAAAElFTkSuQmCC");

    private Area? _window;

    /// <summary>A white picture for plain areas.</summary>
    public static Picture White { get; } = new("white", static () => WhitePixel);

    /// <summary>From the drawn node's space onto the canvas.</summary>
    public Matrix3x2 Place { get; set; } = Matrix3x2.Identity;

    /// <summary>How much cover the nodes above leave.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Pixels of the window for a canvas unit.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Pixels from the left and lower edge of the window to the canvas's middle.</summary>
    public Vector2 MiddlePixel { get; set; }

    /// <summary>Draws a part of a picture into a rectangle of the node's space.</summary>
    public void Draw(Picture picture, in Area part, in Area to, in Colour colour, Material? material = null) =>
        Draw(picture, part, to, 0, colour, material);

    /// <summary>The same, cut to a shape that leans: its upper edge lies this far to the right of the lower one.</summary>
    public void Draw(Picture picture, in Area part, in Area to, float lean, in Colour colour, Material? material)
    {
        uint packed = colour.WithAlpha(colour.A * Alpha).Pack();
        if (packed == 0 || to.Width <= 0 || to.Height <= 0) return;
        float cut = lean == 0 ? 0 : lean / to.Width * part.Width;
        Span<Corner> corners =
        [
            new(new(to.X + lean, to.Top), new(part.X + cut, part.Y)),
            new(new(to.Right, to.Top), new(part.Right, part.Y)),
            new(new(to.Right - lean, to.Y), new(part.Right - cut, part.Top)),
            new(new(to.X, to.Y), new(part.X, part.Top)),
        ];
        for (int i = 0; i < 4; i++) corners[i].Place = Vector2.Transform(corners[i].Place, Place);
        Emit(picture, corners, packed, material);
    }

    /// <summary>Draws something of the world into the interface, such as a fighter.</summary>
    /// <param name="place">From its own space into the node's.</param>
    public void Draw(SceneRenderer renderer, in Matrix3x2 place)
    {
        (brush.Place, brush.Colour, brush.Material) = (place * Place, renderer.Colour.WithAlpha(renderer.Colour.A * Alpha), renderer.Material);
        renderer.Paint(brush);
        (brush.Place, brush.Colour, brush.Material) = (Matrix3x2.Identity, Colour.White, null);
    }

    /// <summary>A plain shape with four corners in the node's space, clockwise from the upper left one.</summary>
    public void Fill(Vector2 upperLeft, Vector2 upperRight, Vector2 lowerRight, Vector2 lowerLeft, in Colour colour)
    {
        uint packed = colour.WithAlpha(colour.A * Alpha).Pack();
        if (packed == 0) return;
        Span<Corner> corners = [new(upperLeft, new(2)), new(upperRight, new(2)), new(lowerRight, new(2)), new(lowerLeft, new(2))];
        for (int i = 0; i < 4; i++) corners[i].Place = Vector2.Transform(corners[i].Place, Place);
        Emit(White, corners, packed, null);
    }

    /// <summary>Everything until <see cref="Unclip"/> shows only inside this rectangle of the node's space. Answers what was cut before.</summary>
    public Area? Clip(in Area area)
    {
        Area? before = _window;
        Vector2 one = Vector2.Transform(new(area.X, area.Y), Place), other = Vector2.Transform(new(area.Right, area.Top), Place);
        Vector2 low = Vector2.Min(one, other), high = Vector2.Max(one, other);
        if (before is { } outer)
        {
            low = Vector2.Max(low, new(outer.X, outer.Y));
            high = Vector2.Max(low, Vector2.Min(high, new(outer.Right, outer.Top)));
        }
        _window = Area.Between(low.X, low.Y, high.X, high.Y);
        return before;
    }

    public void Unclip(Area? before) => _window = before;

    /// <summary>The nearest place on the canvas where a picture's pixels meet those of the window.</summary>
    public Vector2 Snap(Vector2 place)
    {
        Vector2 pixel = place * Density + MiddlePixel;
        return (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - MiddlePixel) / Density;
    }

    private void Emit(Picture picture, ReadOnlySpan<Corner> corners, uint packed, Material? material)
    {
        brush.Material = material;
        if (_window is not { } window || IsInside(corners, window))
        {
            Quad(picture, corners[0], corners[1], corners[3], corners[2], packed);
            return;
        }
        // Four corners cut at four edges leave eight at most.
        Span<Corner> one = stackalloc Corner[12], other = stackalloc Corner[12];
        corners.CopyTo(one);
        int count = corners.Length;
        count = Cut(one, count, other, 1, 0, -window.X);
        count = Cut(other, count, one, -1, 0, window.Right);
        count = Cut(one, count, other, 0, 1, -window.Y);
        count = Cut(other, count, one, 0, -1, window.Top);
        for (int i = 1; i + 1 < count; i += 2)
            Quad(picture, one[0], one[i], one[Math.Min(i + 2, count - 1)], one[i + 1], packed);
    }

    private static bool IsInside(ReadOnlySpan<Corner> corners, in Area window)
    {
        foreach (Corner corner in corners)
            if (corner.Place.X < window.X || corner.Place.X > window.Right || corner.Place.Y < window.Y || corner.Place.Y > window.Top) return false;
        return true;
    }

    /// <summary>Keeps what lies on the side of an edge where x * right + y * up + offset is not negative.</summary>
    private static int Cut(ReadOnlySpan<Corner> from, int count, Span<Corner> to, float right, float up, float offset)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Corner here = from[i], next = from[(i + 1) % count];
            float inside = here.Place.X * right + here.Place.Y * up + offset, after = next.Place.X * right + next.Place.Y * up + offset;
            if (inside >= 0) to[kept++] = here;
            if (inside >= 0 != after >= 0)
            {
                float part = inside / (inside - after);
                to[kept++] = new(Vector2.Lerp(here.Place, next.Place, part), Vector2.Lerp(here.Texel, next.Texel, part));
            }
        }
        return kept;
    }

    private void Quad(Picture picture, in Corner upperLeft, in Corner upperRight, in Corner lowerLeft, in Corner lowerRight, uint packed)
    {
        Span<Vertex> at = brush.Add(picture);
        Set(ref at[0], upperLeft, packed);
        Set(ref at[1], upperRight, packed);
        Set(ref at[2], lowerLeft, packed);
        Set(ref at[3], lowerRight, packed);
    }

    private static void Set(ref Vertex vertex, in Corner corner, uint packed)
    {
        vertex.Place = new(corner.Place, 0);
        vertex.Texel = corner.Texel;
        vertex.Colour = packed;
    }

    private struct Corner(Vector2 place, Vector2 texel)
    {
        public Vector2 Place = place;
        public Vector2 Texel = texel;
    }
}

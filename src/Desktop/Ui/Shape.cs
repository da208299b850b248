namespace Yearlight.Desktop.Ui;

/// <summary>How much of each pixel a letter covers.</summary>
/// <param name="Left">From the pen to the first column.</param>
/// <param name="Top">From the base line to the first row, downwards.</param>
internal sealed record Shape(byte[] Cover, int Width, int Height, int Left, int Top)
{
    /// <summary>The same letter, fatter by some pixels on all sides, with round corners.</summary>
    public Shape Grow(float reach)
    {
        int room = (int)MathF.Ceiling(reach), width = Width + room * 2, height = Height + room * 2;
        byte[] grown = new byte[width * height];
        for (int y = -room; y <= room; y++)
            for (int x = -room; x <= room; x++)
            {
                float strength = Math.Clamp(reach + 0.5f - MathF.Sqrt(x * x + y * y), 0, 1);
                if (strength > 0) Stamp(grown, width, x + room, y + room, (int)(strength * 256));
            }
        return new Shape(grown, width, height, Left - room, Top - room);
    }

    private void Stamp(byte[] onto, int width, int left, int top, int strength)
    {
        for (int row = 0; row < Height; row++)
        {
            Span<byte> to = onto.AsSpan((top + row) * width + left, Width);
            ReadOnlySpan<byte> from = Cover.AsSpan(row * Width, Width);
            for (int i = 0; i < from.Length; i++)
            {
                int cover = from[i] * strength >> 8;
                if (cover > to[i]) to[i] = (byte)cover;
            }
        }
    }
}

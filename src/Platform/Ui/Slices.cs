using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>Draws a piece in nine parts, of which only the middle ones stretch.</summary>
internal readonly ref struct Slices(UiPainter painter, Piece piece, Colour colour, Material? material)
{
    public void Paint(in Area to)
    {
        Edges slice = piece.Slice, bleed = piece.Bleed;
        ReadOnlySpan<float> fromX = [0, slice.Left + bleed.Left, piece.Size.X + bleed.Left - slice.Right, piece.Size.X + bleed.Left + bleed.Right];
        ReadOnlySpan<float> fromY = [0, slice.Top + bleed.Top, piece.Size.Y + bleed.Top - slice.Bottom, piece.Size.Y + bleed.Top + bleed.Bottom];
        Span<float> toX = [to.X - bleed.Left, to.X + slice.Left, to.Right - slice.Right, to.Right + bleed.Right];
        Span<float> toY = [to.Top + bleed.Top, to.Top - slice.Top, to.Y + slice.Bottom, to.Y - bleed.Bottom];
        if (toX[2] < toX[1]) toX[1] = toX[2] = (toX[1] + toX[2]) / 2;
        if (toY[2] > toY[1]) toY[1] = toY[2] = (toY[1] + toY[2]) / 2;
        float density = piece.Density;
        for (int i = 0; i < 3; i++)
            for (int j = 0; j < 3; j++)
            {
                if (fromX[i + 1] <= fromX[i] || fromY[j + 1] <= fromY[j]) continue;
                Area part = new(fromX[i] * density, fromY[j] * density, (fromX[i + 1] - fromX[i]) * density, (fromY[j + 1] - fromY[j]) * density);
                painter.Draw(piece.Picture!, part, Area.Between(toX[i], toY[j + 1], toX[i + 1], toY[j]), colour, material);
            }
    }
}

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>A piece of a figure's picture: its part of the sheet, and its upper left corner from the pivot in pixels, y down.</summary>
public readonly record struct Patch(Area Part, float Left, float Top)
{
    internal static Patch Of(int[] numbers) =>
        new(new Area(numbers[0], numbers[1], numbers[2], numbers[3]), numbers[4], numbers[5]);
}

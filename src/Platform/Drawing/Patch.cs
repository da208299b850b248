namespace Yearlight.Platform.Drawing;

/// <summary>A piece of a drawing, which lies in pieces on its sheet so that the sheet holds little empty air.</summary>
/// <param name="Left">Where its upper left corner lies from the drawing's pivot, in pixels of the sheet.</param>
/// <param name="Top">The same downwards.</param>
public readonly record struct Patch(Area Part, float Left, float Top)
{
    /// <summary>Reads x, y, width, height, left, top for each piece of each drawing.</summary>
    internal static Patch[][] Read(int[][][] drawings) => Array.ConvertAll(drawings, Read);

    internal static Patch[] Read(int[][] drawing) => Array.ConvertAll(drawing, static numbers =>
        new Patch(new Area(numbers[0], numbers[1], numbers[2], numbers[3]), numbers[4], numbers[5]));
}

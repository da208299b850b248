using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Films;

/// <summary>An effect frame by frame, with the light that it gives off. It looks to the right.</summary>
public sealed class Film
{
    public const float FramesPerSecond = 30;

    private readonly FilmIndex _index;
    private readonly Picture _sheet;
    private readonly Picture _light;

    internal Film(string name, FilmIndex index, Picture sheet, Picture light) =>
        (Name, _index, _sheet, _light) = (name, index, sheet, light);

    public string Name { get; }

    public bool Loops => _index.Loops;

    /// <summary>Where it belongs when it is worn by a fighter.</summary>
    public FilmPlace Place => _index.Place;

    public int FrameCount => _index.Frames.Length;

    public IEnumerable<Picture> Pictures => [_sheet, _light];

    /// <summary>Draws one frame with its anchor at the object's place.</summary>
    internal void Paint(Painting.Brush brush, int frame)
    {
        int[] numbers = _index.Frames[frame];
        float unit = 1 / _index.PixelsPerUnit;
        brush.Draw(_sheet, new Area(numbers[0], numbers[1], numbers[2], numbers[3]),
            Cell(numbers[2], numbers[3], numbers[4], numbers[5], unit), Colour.White);
    }

    internal void PaintLight(Painting.Brush brush, int frame)
    {
        FilmIndex.Light light = _index.Glow;
        float unit = light.Scale / _index.PixelsPerUnit;
        brush.Draw(_light, new Area(frame % light.Columns * light.Width, frame / light.Columns * light.Height, light.Width, light.Height),
            Cell(light.Width, light.Height, light.AnchorX, light.AnchorY, unit), Colour.White, adds: true);
    }

    private static Area Cell(float width, float height, float anchorX, float anchorY, float unit) =>
        new(-anchorX * unit, (anchorY - height) * unit, width * unit, height * unit);
}

using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Films;

/// <summary>An effect frame by frame, with the light that it gives off. It looks to the right.</summary>
public sealed class Film
{
    public const float FramesPerSecond = 30;

    /// <summary>Light is soft and stored at a quarter of the size.</summary>
    private const float LightScale = 4;

    private readonly Picture _sheet;
    private readonly Picture _lightSheet;
    private readonly Patch[][] _pictures;
    private readonly Patch[][] _lights;
    private readonly Vector2 _pixel;

    internal Film(string name, FilmIndex index, Picture sheet, Picture lightSheet)
    {
        (Name, Loops, Place, _sheet, _lightSheet) = (name, index.Loops, index.Place, sheet, lightSheet);
        _pixel = new Vector2(1 / index.PixelsPerUnit);
        (_pictures, _lights) = (Patch.Read(index.Pictures), Patch.Read(index.Lights));
    }

    public string Name { get; }

    public bool Loops { get; }

    /// <summary>Where it belongs when it is worn by a fighter.</summary>
    public FilmPlace Place { get; }

    public int FrameCount => _pictures.Length;

    public IEnumerable<Picture> Pictures => [_sheet, _lightSheet];

    /// <summary>Draws one frame with its anchor at the object's place.</summary>
    internal void Paint(Brush brush, int frame) => brush.Draw(_sheet, _pictures[frame], _pixel, brush.Colour.Pack());

    internal void PaintLight(Brush brush, int frame) =>
        brush.Draw(_lightSheet, _lights[frame], _pixel * LightScale, brush.Colour.Pack(adds: true));
}

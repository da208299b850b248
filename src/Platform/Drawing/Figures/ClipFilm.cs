using System.Numerics;
using Yearlight.Platform.Drawing.Films;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>A film that belongs to a move: lightning from a blade, dust under a foot. It shows by the clip's time alone.</summary>
internal sealed class ClipFilm(Film film, FigureIndex.Film data)
{
    private readonly Matrix3x2 _place = Matrix3x2.CreateScale(data.Size) * Matrix3x2.CreateRotation(data.Aim)
        * Matrix3x2.CreateTranslation(data.At[0], data.At[1]);

    /// <summary>Dust lies on the floor; everything else goes with the body.</summary>
    public bool StaysBehind { get; } = data.Effect == "dust";

    public float FirstFrame => data.Frame;

    /// <param name="time">Frames since the clip began.</param>
    public bool Shows(float time) => time >= data.Frame && time < data.Frame + data.Life;

    public void Paint(Brush brush, float time)
    {
        if (!Shows(time)) return;
        int frame = Math.Min((int)((time - data.Frame) / data.Life * film.FrameCount), film.FrameCount - 1);
        Matrix3x2 place = brush.Place;
        brush.Place = _place * place;
        film.Paint(brush, frame);
        film.PaintLight(brush, frame);
        brush.Place = place;
    }
}

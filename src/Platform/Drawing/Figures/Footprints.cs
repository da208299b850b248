using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Dust that a figure has raised: it stays where it rose, and settles even when the figure does something else by then.</summary>
internal sealed class Footprints
{
    private const int Most = 8;

    private readonly Footprint[] _left = new Footprint[Most];
    private ClipFilm[] _films = [];
    private float _frame;
    private float _height = float.MaxValue;
    private bool _wasOnFloor;
    private int _next;

    /// <summary>Takes up what the clip has raised since the last time; in the air it waits for the floor.</summary>
    /// <param name="frame">Frames since the clip began.</param>
    /// <param name="passed">Frames since the last call.</param>
    public void Follow(ClipFilm[] films, float frame, float passed, Transform figure, bool isOnFloor)
    {
        for (int i = 0; i < Most; i++) _left[i].Age += passed;
        Matrix3x2 place = figure.Matrix();
        float height = place.M32;
        place.M32 = MathF.Min(height, _height);           // whoever just leaps still counts as on the floor
        bool goesOn = films == _films && frame >= _frame && _wasOnFloor;
        foreach (ClipFilm film in films)
        {
            if (!isOnFloor || !film.StaysBehind || !film.Shows(frame) || goesOn && film.Shows(_frame)) continue;
            _left[_next] = new Footprint(film, place) { Age = film.FirstFrame };
            _next = (_next + 1) % Most;
        }
        (_films, _frame, _wasOnFloor, _height) = (films, frame, isOnFloor, height);
    }

    public void Clear() => Array.Clear(_left);

    public void Paint(Brush brush)
    {
        foreach (ref readonly Footprint print in _left.AsSpan())
        {
            if (print.Film == null) continue;
            brush.Place = print.Place;
            print.Film.Paint(brush, print.Age);
        }
    }

    /// <param name="Place">Where the figure stood.</param>
    private record struct Footprint(ClipFilm? Film, Matrix3x2 Place)
    {
        public float Age { get; set; }
    }
}

using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Films;

/// <summary>Plays an effect film at the object's place.</summary>
public sealed class FilmRenderer : TimedRenderer
{
    private float _life;

    public FilmRenderer() => IsLit = false;

    public FilmRenderer(Film film) : this()
    {
        Film = film;
        Loops = film.Loops;
        SortingLayer = film.Place == FilmPlace.Front ? SortingLayers.EffectFront : SortingLayers.EffectBack;
    }

    public Film? Film { get; set; }

    /// <summary>Seconds of one turn, however many frames the film has; 0 for its own length.</summary>
    public float Life
    {
        get => _life;
        set => _life = Math.Max(0, value);
    }

    public override float Duration => _life > 0 ? _life : (Film?.FrameCount ?? 0) / Films.Film.FramesPerSecond;

    /// <summary>The frame that shows now, or -1.</summary>
    public int Frame
    {
        get
        {
            if (Film == null || !IsAlive) return -1;
            int frame = (int)(Time / Duration * Film.FrameCount + 0.001f);
            return Loops ? frame % Film.FrameCount : Math.Min(frame, Film.FrameCount - 1);
        }
    }

    public override IEnumerable<Picture> Pictures => Film?.Pictures ?? [];

    protected internal override void Paint(Brush brush)
    {
        if (Frame is not (>= 0 and var frame)) return;
        Film!.Paint(brush, frame);
        Film.PaintLight(brush, frame);
    }

    protected internal override void ReturnedToPool()
    {
        base.ReturnedToPool();
        Loops = Film?.Loops ?? false;
    }
}

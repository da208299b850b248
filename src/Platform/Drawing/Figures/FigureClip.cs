using System.Numerics;
using Yearlight.Platform.Clips;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>A move of a figure: a drawing and a light for each thirtieth of a second, held and never mixed.</summary>
public sealed class FigureClip : Clip
{
    public const float FramesPerSecond = 30;

    /// <summary>Frame n begins at n / 30, which as a float may lie a hair before it.</summary>
    private const float Hair = 0.001f;

    private readonly FigureSheet _sheet;
    private readonly int[] _pictures;
    private readonly int[] _lights;
    private readonly FigurePoints[] _points;
    private readonly ClipFilm[] _films;
    private readonly float[][]? _ground;

    internal FigureClip(string name, FigureSheet sheet, FigureIndex.Clip data) : base(name, FramesPerSecond, data.Frames / FramesPerSecond)
    {
        _sheet = sheet;
        _pictures = data.Picture;
        _lights = data.Light;
        _ground = data.Ground;
        _films = [.. from film in data.Events ?? [] where sheet.Films[film.Effect] != null select new ClipFilm(sheet.Films[film.Effect]!, film)];
        _points = new FigurePoints[data.Frames];
        for (int i = 0; i < _points.Length; i++)
            _points[i] = new FigurePoints(Point(data.Hand[i]), Point(data.Tip[i]), Point(data.Chest[i]), Point(data.Head[i]));
    }

    public int FrameCount => _pictures.Length;

    /// <summary>The frame that shows at a time: the last one past the end.</summary>
    public int FrameAt(float time) => Math.Clamp((int)(time * FramesPerSecond + Hair), 0, FrameCount - 1);

    public FigurePoints PointsAt(float time) => _points[FrameAt(time)];

    public override void Sample(SceneObject target, float time)
    {
        if ((target.Get<FigureRenderer>() ?? target.Find<FigureRenderer>()) is { } figure) Show(figure, time);
    }

    /// <summary>The same for whoever knows the renderer already.</summary>
    public void Show(FigureRenderer figure, float time)
    {
        int frame = FrameAt(time);
        figure.Sheet = _sheet;
        figure.Picture = _pictures[frame];
        figure.Light = _lights[frame];
        figure.Ground = _ground?[frame] ?? [];
        (figure.Films, figure.ClipFrame) = (_films, time * FramesPerSecond + Hair);
    }

    private static Vector2 Point(float[] numbers) => new(numbers[0], numbers[1]);
}

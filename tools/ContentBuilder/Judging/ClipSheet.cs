using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Effects.Films;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Packing;
using Yearlight.ContentBuilder.Screens;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>
/// Every frame of one clip as the fight sees it: where it can be hit (green) and hits (red), hand and tip of the weapon, the
/// films that go off, and the names of its events.
/// </summary>
public sealed class ClipSheet
{
    private const int Columns = 7, Width = 340, Height = 300, FloorY = 230, MiddleX = 130;
    private const float Unit = 75;

    private static readonly SKColor Body = new(0x3c, 0xe6, 0x78), Hit = new(0xff, 0x3c, 0x3c), Point = new(0xff, 0xe0, 0x60),
        Shadow = new(0x26, 0x22, 0x38, 130), Ink = new(0x1e, 0x1e, 0x2a);

    private readonly FightData _data;
    private readonly Move _move;
    private readonly ClipAreas _areas;
    private readonly ClipIndex _index;
    private readonly Sprite?[] _sprites;
    private readonly Dictionary<string, PressedFilm> _films;

    public ClipSheet(FighterLibrary fighters, string id, string clip)
    {
        var fighter = fighters.Fighter(id);
        _data = FightData.Read(fighters, id);
        _move = fighters.Moves(id).Move(clip);
        _areas = _data.Areas[clip];
        _index = new ClipMeasure(fighter, _move).Index([], []);
        _sprites = Photographer.Play(fighter, _move, new Shot(2 * Unit, new(2.1f, 2.6f, .35f, 3.2f)), _ => Layers.All);
        _films = OwnEffects.All(fighter.Heat).Where(film => _move.Effects.Any(e => e.Kind == film.Name))
            .ToDictionary(film => film.Name, FilmPress.Press);
    }

    public SKBitmap Draw() => ContactSheet.Draw([.. Enumerable.Range(0, _move.Frames).Select(i => $"{_move.Name} {i}")], Columns, Width, Height,
        (canvas, frame) =>
        {
            FightScene.Stand(canvas, _sprites[frame]!, new(MiddleX, FloorY), Shadow);
            DrawFilms(canvas, frame);
            Outline(canvas, _areas.Bodies.Last(b => b.Frame <= frame).Box, Body);
            foreach (var strike in _areas.Strikes.Where(s => frame >= s.From && frame < s.To)) Outline(canvas, strike.Box, Hit);
            Dot(canvas, _index.Hand[frame]);
            Dot(canvas, _index.Tip[frame]);
            Name(canvas, frame);
        });

    private void DrawFilms(SKCanvas canvas, int frame)
    {
        foreach (var e in _index.Events ?? [])
        {
            if (!_films.TryGetValue(e.Effect, out var film) || frame < e.Frame || frame >= e.Frame + e.Life) continue;
            int shown = Math.Min(film.Pictures.Length - 1, (int)((frame - e.Frame) / e.Life * film.Pictures.Length));
            canvas.Save();
            canvas.Translate(MiddleX + e.At[0] * Unit, FloorY - e.At[1] * Unit);
            canvas.RotateRadians(-e.Aim);
            film.Draw(canvas, shown, 0, 0, Unit / film.Film.PixelsPerUnit * e.Size);
            canvas.Restore();
        }
    }

    private void Name(SKCanvas canvas, int frame)
    {
        var names = _data.Script.Markers.Where(m => m.Clip == _move.Name && m.Frame == frame).Select(Describe)
            .Concat(_data.Script.Labels.Where(l => l.Clip == _move.Name && l.Frame == frame).Select(l => $"[{l.Name}]")).ToArray();
        for (int i = 0; i < names.Length; i++)
            Lettering.Text(canvas, names[i], 6, 12 + i * 16, Theme.Plain, 13, SKColors.White, edge: Ink, edgeWidth: 3);
    }

    /// <summary>The group's name, or for one written in place what it holds.</summary>
    private string Describe(EventScript.Marker marker) => !marker.Name.Contains('@') ? marker.Name
        : string.Join(" ", EventScript.Lists.Where(list => EventScript.Events(_data.Script.Groups[marker.Name], list).Any())
            .Select(list => list[..^4]));

    private static void Outline(SKCanvas canvas, Box box, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsStroke = true, StrokeWidth = 2 };
        canvas.DrawRect(MiddleX + box.Left * Unit, FloorY - box.Top * Unit, box.Width * Unit, box.Height * Unit, paint);
    }

    private static void Dot(SKCanvas canvas, float[] at)
    {
        using var paint = new SKPaint { Color = Point, IsAntialias = true };
        canvas.DrawCircle(MiddleX + at[0] * Unit, FloorY - at[1] * Unit, 3, paint);
    }
}

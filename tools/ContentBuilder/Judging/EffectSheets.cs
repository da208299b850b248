/*
 * Builds contact sheets for judging effects and backdrops. The three methods share one path: list
 * what to show, render it through Cores.Map, then hand the results to ContactSheet. Films shows
 * the bare frames of films, OnFighter puts the effects listed in Worn into small fight scenes, and
 * Backgrounds paints the backdrops frame by frame.
 */
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Films frame by frame, effects as fighters wear them, and full-screen backgrounds.</summary>
public static class EffectSheets
{
    /// <summary>Effects that show best on a fighter, and the frame at which they do.</summary>
    private static readonly (string Name, int Frame, float X, float Y)[] Worn =
    [
        ("aura-burning", 3, 0, 0), ("aura-frozen", 3, 0, 0), ("aura-shocked", 3, 0, 0), ("aura-poisoned", 3, 0, 0),
        ("aura-steel", 3, 0, 0), ("aura-power-up", 3, 0, 0), ("aura-defence-up", 3, 0, 0), ("aura-speed-up", 3, 0, 0),
        ("transformation", 6, 0, 0), ("guard", 1, .5f, 1.1f), ("guard-perfect", 3, .5f, 1.1f), ("punch-heavy", 3, .5f, 1.1f),
        ("magic-heavy", 3, .5f, 1.1f), ("hit-fire", 3, .5f, 1.1f), ("hit-thunder", 3, .5f, 1.1f), ("hit-ice", 3, .5f, 1.1f),
        ("energy-burst", 3, 0, 0), ("floor-hit-heavy", 3, 0, 0),
    ];

    /// <summary>Every frame of the films whose names contain one of the given words.</summary>
    public static SKBitmap Films(IReadOnlyList<string> words)
    {
        // No words select all films; otherwise one matching part of the name is enough, and case
        // counts.
        var films = FilmLibrary.All.Where(f => words.Count == 0 || words.Any(f.Name.Contains)).ToArray();
        if (films.Length == 0) throw new ArgumentException("no effect is called so; there are " + string.Join(", ", FilmLibrary.All.Select(f => f.Name)));
        var frames = Cores.Map(films, FilmPress.Press).SelectMany(film =>
            Enumerable.Range(0, film.Pictures.Length).Select(frame => (film, frame))).ToArray();
        const int cell = 150;
        // Frame 0 carries the film's name and later frames their number, so a name marks where the
        // next film starts.
        return ContactSheet.Draw([.. frames.Select(f => f.frame == 0 ? f.film.Film.Name : $"{f.frame}")], 14, cell, cell, (canvas, i) =>
        {
            var (film, frame) = frames[i];
            canvas.Clear(new SKColor(0x58, 0x5d, 0x73));
            var picture = film.Pictures[frame];
            // Fits the longer side to the cell: a 300x200 picture is scaled by .5. The foot is
            // scaled by the same factor, because Draw is given the place of the foot.
            float scale = cell / (float)Math.Max(picture.Width, picture.Height);
            film.Draw(canvas, frame, picture.Foot.X * scale, picture.Foot.Y * scale, scale);
        });
    }

    public static SKBitmap OnFighter(FighterLibrary fighters, string id)
    {
        // Painted once and shared by the scenes below, while each effect gets its own FightScene,
        // whose list of actors must not mix with another's.
        var stage = StageLibrary.Paint("roost");
        var pictures = Cores.Map(Worn, worn =>
        {
            var scene = new FightScene(fighters, stage);
            // A scene draws its actors in the order they were added, so an effect behind the
            // fighter has to be added first. The transformation goes there whatever its Place
            // says.
            bool behind = FilmLibrary.Find(worn.Name).Place == "behind" || worn.Name == "transformation";
            if (behind) scene.AddEffect(worn.Name, worn.Frame, worn.X, worn.Y);
            scene.Add(id, "idle", 4, 0);
            if (!behind) scene.AddEffect(worn.Name, worn.Frame, worn.X, worn.Y);
            return (worn.Name, scene.Draw());
        });
        const int cell = 330;
        // Shows a 330 pixel window of the scene, unscaled: the offsets are -475 and -320, so x 475
        // to 805 and y 320 to 650 stay visible and the cell's clip cuts the rest.
        return ContactSheet.Draw([.. pictures.Select(p => p.Name)], 6, cell, cell, (canvas, i) =>
            canvas.DrawBitmap(pictures[i].Item2, cell / 2 - 640, cell - 650, SKSamplingOptions.Default));
    }

    public static SKBitmap Backgrounds()
    {
        // Keeps the frames of a backdrop together. With as many columns as there are frames, each
        // backdrop then fills exactly one row.
        var frames = Backdrops.Names.SelectMany(name => Enumerable.Range(0, Backdrops.Frames).Select(frame => (name, frame))).ToArray();
        var pictures = Cores.Map(frames, f => ($"{f.name} {f.frame}", Backdrops.Paint(f.name, f.frame).Bitmap));
        return ContactSheet.Of(pictures, Backdrops.Frames, 426, 240);
    }
}

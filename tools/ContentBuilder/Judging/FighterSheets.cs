/*
 * Draws sheets of fighters without a stage: the whole cast, chosen poses, frames of moves, and
 * portraits. Cast and Poses share the private Stand, which renders one sprite per name and sets it
 * on its shadow. Moves filters frames first and so fills its sheet itself, and Portraits lays out
 * three pictures per cell. Rendering goes through Cores.Map before ContactSheet starts to draw.
 */
using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Fighters drawn straight from their files, for a critical eye.</summary>
public sealed class FighterSheets(FighterLibrary fighters)
{
    private static readonly Vector3 Noon = new(.35f, 1, .12f);
    private static readonly SKColor Shadow = new(0x26, 0x22, 0x38, 130);

    /// <summary>All fighters in their stances.</summary>
    public SKBitmap Cast(bool second) => Stand(fighters.Ids, 5, 380, id =>
        Photographer.Still(fighters.Fighter(id, second), fighters.Moves(id).Pose("idle"), Shot(300)));

    /// <summary>Poses, or frames of moves as `move@frame`, side by side.</summary>
    public SKBitmap Poses(string id, IReadOnlyList<string> poses, float height)
    {
        var (fighter, moves) = (fighters.Fighter(id), fighters.Moves(id));
        // "punch@3" splits into exactly two parts and gives frame 3 of that move; a word without @
        // is looked up as a pose. The cell is 1.7 times the figure's height, so 200 gives 340.
        return Stand(poses, 4, (int)(height * 1.7f), pose => pose.Split('@') is [var move, var frame]
            ? Photographer.Frame(fighter, moves.Move(move), int.Parse(frame), Shot(height))
            : Photographer.Still(fighter, moves.Pose(pose), Shot(height)));
    }

    /// <summary>Every frame of some moves; without any, a few frames of all.</summary>
    public SKBitmap Moves(string id, IReadOnlyList<string> wanted)
    {
        var (fighter, moves) = (fighters.Fighter(id), fighters.Moves(id));
        // Thins out long moves: 40 frames give a step of 6 and show 0, 6, 12 and so on to 36.
        // Below 6 frames the division gives 0, which Max raises to 1 so that the remainder below
        // stays defined.
        int step(Move move) => wanted.Count > 0 ? 1 : Math.Max(1, move.Frames / 6);
        var shown = wanted.Count > 0 ? wanted.Select(moves.Move) : moves.Moves.Values;
        var frames = Cores.Map([.. shown], move =>
        {
            var sprites = Photographer.Play(fighter, move, Shot(150), i => i % step(move) == 0 ? Layers.All : Layers.None);
            // Numbers the sprites before dropping the null ones, so the names keep the true frame
            // numbers of the move.
            return sprites.Select((sprite, i) => (Name: $"{move.Name} {i}", Sprite: sprite)).Where(f => f.Sprite != null).ToArray();
        }).SelectMany(f => f).ToArray();
        return ContactSheet.Draw([.. frames.Select(f => f.Name)], 10, 250, 240, (canvas, i) =>
            FightScene.Stand(canvas, frames[i].Sprite!, new(115, 205), Shadow));
    }

    /// <summary>Face, bar and half figure of everybody; of a few they are larger.</summary>
    public SKBitmap Portraits(IReadOnlyList<string> ids)
    {
        var portraits = Cores.Map(ids, id =>
        {
            var own = new Portraits(fighters.Fighter(id), fighters.Moves(id));
            return (Half: own.Half(), Bar: own.Bar(), Face: own.Face(), fighters.Fighter(id).People);
        });
        // Up to three fighters get cells of 640x1200, more get 320x760. The strip of 320 below the
        // figure stays the same, because bar and face are drawn unscaled.
        int scale = ids.Count < 4 ? 2 : 1, width = 320 * scale, figure = 440 * scale, height = figure + 320;
        return ContactSheet.Draw(ids, 7, width, height, (canvas, i) =>
        {
            var (half, bar, face, people) = portraits[i];
            // Needs the qualified name, since plain Portraits means the method here.
            Figures.Portraits.PaintGround(canvas, people, width, height);
            using var image = SKImage.FromBitmap(half);
            // The width follows from the figure's proportions. A 300x400 picture becomes 330 wide
            // at height 440, so in a cell of 320 it starts at -5 and loses 5 pixels on either
            // side.
            float wide = half.Width * figure / (float)half.Height;
            canvas.DrawImage(image, SKRect.Create((width - wide) / 2, 6, wide, figure),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawBitmap(bar, 10, figure + 10, SKSamplingOptions.Default);
            canvas.DrawBitmap(face, width - 170, figure + 140, SKSamplingOptions.Default);
        });
    }

    /// <summary>
    /// Leaves Lighting unset and gives the figures one common floor sun, so sheets can be compared
    /// with one another.
    /// </summary>
    private static Shot Shot(float height) => new(height, new(2.1f, 2.1f, .35f, 3.2f)) { FloorSun = Noon };

    private static SKBitmap Stand(IReadOnlyList<string> names, int columns, int cell, Func<string, Sprite> draw)
    {
        // Sprites are matched to names by index, which relies on Cores.Map returning results in
        // the order of its input.
        var sprites = Cores.Map(names, draw);
        // The foot stands at half the width and 84% of the height; in a cell of 380 that is 190
        // and about 319. The rest below is for the name.
        return ContactSheet.Draw(names, columns, cell, cell, (canvas, i) =>
            FightScene.Stand(canvas, sprites[i], new(cell * .5f, cell * .84f), Shadow));
    }
}

using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes what turns a fighter's sheets into player 2's colours.</summary>
public static class SecondColours
{
    public const string File = "second-colours.png";

    /// <summary>
    /// A few frames of every fourth clip show all colours in enough lights. Smears of limbs are rarer, so one of each paint is looked for.
    /// </summary>
    public static void Write(FighterLibrary library, string id, string folder)
    {
        var (own, second) = (library.Fighter(id), library.Fighter(id, second: true));
        var shot = FighterPacker.Shot with { Height = 180 };        // small pictures show the same colours
        var cube = new ColourCube();
        Move[] moves = [.. library.Moves(id).Moves.Values];
        Move.Trail[] smears = [.. moves.SelectMany(move => move.Trails).Where(trail => !trail.OfBlade).DistinctBy(trail => trail.Paint)];
        Cores.For(0, moves.Length, number =>
        {
            var move = moves[number];
            Layers Wanted(int i) => number % 4 == 1 && i % Math.Max(1, move.Frames / 3) == 1 ? Layers.All
                : move.Trails.Any(trail => smears.Contains(trail) && (int)trail.To == i) ? Layers.Light : Layers.None;
            if (Enumerable.Range(0, move.Frames).All(i => Wanted(i) == Layers.None)) return;
            var room = new FrameRoom(own, move, shot.PixelsPerMetre);
            Photographer.Play([own, second], move, shot, Wanted, room.Of, (_, sprites) =>
            {
                lock (cube) cube.Learn(sprites[0], sprites[1]);
            });
        });
        PngFile.Write(Path.Combine(folder, File), ColourCube.Width, ColourCube.Height, cube.ToPicture());
    }
}

using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes what turns a fighter's sheets into player 2's colours.</summary>
public static class SecondColours
{
    public const string File = "second-colours.png";

    /// <summary>A few frames of every fourth clip show all colours in enough lights.</summary>
    public static void Write(FighterLibrary library, string id, string folder)
    {
        var (own, second, shot) = (library.Fighter(id), library.Fighter(id, second: true), FighterPacker.Shot);
        var cube = new ColourCube();
        Cores.ForEach(library.Moves(id).Moves.Values.Where((_, i) => i % 4 == 1), move =>
        {
            Layers Wanted(int i) => i % Math.Max(1, move.Frames / 3) == 1 ? Layers.All : Layers.None;
            var room = new FrameRoom(own, move, shot.PixelsPerMetre);
            var before = Photographer.Play(own, move, shot, Wanted, room.Of);
            var after = Photographer.Play(second, move, shot, Wanted, room.Of);
            lock (cube)
                for (int i = 0; i < move.Frames; i++)
                    if (before[i] is { } sprite) cube.Learn(sprite, after[i]!);
        });
        PngFile.Write(Path.Combine(folder, File), ColourCube.Width, ColourCube.Height, cube.ToPicture());
    }
}

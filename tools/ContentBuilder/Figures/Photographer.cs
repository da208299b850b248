using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>Draws fighters in a pose or in the frames of a move.</summary>
public static class Photographer
{
    public static Sprite Still(Fighter fighter, Pose pose, Shot shot) => Frame(fighter, Move.Still(pose), 0, shot);

    public static Sprite Frame(Fighter fighter, Move move, int frame, Shot shot) =>
        Play(fighter, move, shot, i => i == frame ? Layers.All : Layers.None)[frame]!;

    public static Sprite[] Play(Fighter fighter, Move move, Shot shot) => Play(fighter, move, shot, _ => Layers.All)!;

    /// <summary>The wanted frames of a move.</summary>
    /// <param name="room">May give each frame a room of its own, by the points of its cloth.</param>
    public static Sprite?[] Play(
        Fighter fighter, Move move, Shot shot, Func<int, Layers> wanted, Func<int, IEnumerable<Vector3>, Room>? room = null)
    {
        var sprites = new Sprite?[move.Frames];
        Play(fighter, move, shot, wanted, room, (frame, sprite) => sprites[frame] = sprite);
        return sprites;
    }

    /// <summary>Hands out each frame as soon as it is drawn. Cloth lives on from frame to frame, so all of them are gone through.</summary>
    public static void Play(
        Fighter fighter, Move move, Shot shot, Func<int, Layers> wanted, Func<int, IEnumerable<Vector3>, Room>? room, Action<int, Sprite> finished) =>
        Play([fighter], move, shot, wanted, room, (frame, sprites) => finished(frame, sprites[0]));

    /// <summary>The same of a fighter in several sets of colours, which differ in nothing else.</summary>
    public static void Play(
        Fighter[] colours, Move move, Shot shot, Func<int, Layers> wanted, Func<int, IEnumerable<Vector3>, Room>? room, Action<int, Sprite[]> finished)
    {
        var drapery = new Drapery(colours[0]);
        var frames = new List<Moment>();
        for (int i = move.Loops ? -move.Frames : 0; i < move.Frames; i++)   // a loop runs once before it counts
        {
            var pose = move.At(i);
            var bones = Stance.Of(colours[0], pose);
            var cloth = drapery.Follow(bones, pose);
            if (i >= 0 && wanted(i) is not Layers.None and var layers) frames.Add(new(i, layers, pose, bones, cloth));
        }
        Cores.ForEach(frames, moment => finished(moment.Frame, Draw(colours, move, moment,
            room == null ? shot : shot with { Room = room(moment.Frame, moment.Cloth.Values.SelectMany(net => net.Cast<Vector3>())) })));
    }

    /// <summary>Head and shoulders, `size` metres wide and high.</summary>
    /// <param name="ink">Width of the outline at 220 pixels.</param>
    public static Sprite Portrait(Fighter fighter, Pose pose, float pixelsPerMetre, float size, float ink = 1)
    {
        var head = Stance.Of(fighter, pose)[(int)Bone.Head].At(new(.02f, .08f, 0));
        float half = size / 2;
        var lighting = Lighting.Default with { Outline = ink, Contour = ink * .8f, Seam = ink * .5f };
        var room = new Room(half - head.X, half + head.X, half - head.Y, half + head.Y);
        return Still(fighter, pose, new Shot(pixelsPerMetre * Shot.FighterHeight, room, 4) { Lighting = lighting });
    }

    private static Sprite[] Draw(Fighter[] colours, Move move, Moment moment, Shot shot)
    {
        Sprite[] sprites = [.. colours.Select(_ => new Sprite(0, 0, default))];        // one that bears nothing but light
        bool isFigure = moment.Layers.HasFlag(Layers.Figure);
        Pose(colours, moment, isFigure ? shot : shot.OfLight, (i, canvas) =>
        {
            if (isFigure)
            {
                var painter = colours[i].Painter(canvas, moment.Bones, moment.Pose.Face, .35f / shot.PixelsPerMetre);
                sprites[i] = Ink.Draw(canvas, shot.Samples, shot.ScaledLighting, painter);
                if (shot.FloorSun is { } sun) sprites[i].Shadow = CastShadow.OnFloor(canvas, shot.Samples, Vector3.Normalize(sun));
            }
            if (move.HasLight && moment.Layers.HasFlag(Layers.Light))
                sprites[i].Light = new MoveLight(colours[i], move, canvas, shot.OfLight.View(moment.Pose[Channel.Lens]), shot.OfLight.Samples)
                    .Draw(moment.Frame);
        });
        return sprites;
    }

    /// <summary>Works the body out once, and hands it out in each set of colours.</summary>
    private static void Pose(Fighter[] colours, Moment moment, Shot shot, Action<int, DepthCanvas> draw)
    {
        Scene[] scenes = [.. colours.Select(fighter =>
            Tailor.Dress(fighter, shot.View(moment.Pose[Channel.Lens]), moment.Bones, moment.Pose, moment.Cloth))];
        using var canvas = new DepthCanvas(scenes[0], Ink.Reach(shot.ScaledLighting, shot.Samples));
        for (int i = 0; i < colours.Length; i++)
        {
            canvas.Surfaces = scenes[i].Surfaces;
            draw(i, canvas);
        }
    }

    private sealed record Moment(int Frame, Layers Layers, Pose Pose, Frame[] Bones, Dictionary<string, Vector3[,]> Cloth);
}

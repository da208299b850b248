using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Measures what a game needs to know of a clip besides its pictures: boxes, points and events.</summary>
public sealed class ClipMeasure(Fighter fighter, Move move)
{
    /// <summary>A common fighter is two game units high.</summary>
    public const float UnitsPerMetre = 2 / Shot.FighterHeight;

    private readonly Frame[][] _bones = [.. Enumerable.Range(0, move.Frames).Select(i => Stance.Of(fighter, move.At(i)))];

    public ClipIndex Index(int[] pictures, int[] lights) => new(
        move.Frames, move.Loops, Body(), pictures, lights,
        Points(b => b[(int)Bone.HandR].Place), Points(b => fighter.Blade(b).Tip),
        Points(b => b[(int)Bone.Chest].At(new(0, .12f, 0))), Points(b => b[(int)Bone.Head].At(new(0, .1f, 0))),
        move.Hits.Count > 0 ? Hits() : null, move.Effects.Any(IsEvent) ? [.. move.Effects.Where(IsEvent).Select(Event)] : null,
        [.. _bones.Select(Ground)]);

    private static bool IsEvent(Move.Effect effect) => effect.Kind != Move.Whirl;

    private float[][] Points(Func<Frame[], Vector3> point) => [.. _bones.Select(b => Flat(point(b)))];

    private static float[] Flat(Vector3 point) => [point.X * UnitsPerMetre, point.Y * UnitsPerMetre];

    private float[] Ground(Frame[] bones) =>
        [.. Touched(bones).SelectMany(t => new[] { t.At.X, Sunk(t.At.Z), t.Width }).Select(n => n * UnitsPerMetre)];

    /// <summary>Soles, knees and a lying trunk.</summary>
    private IEnumerable<(Vector3 At, float Width)> Touched(Frame[] bones)
    {
        foreach (bool right in new[] { true, false })
        {
            int thigh = (int)(right ? Bone.ThighR : Bone.ThighL);
            Vector3 knee = bones[thigh + 1].Place, ankle = bones[thigh + 2].Place, ball = bones[thigh + 3].Place;
            bool heel = ankle.Y < (fighter.Build.Ankle + .04f) * bones[thigh + 2].Size;
            if (ball.Y < .06f) yield return heel ? (Vector3.Lerp(ankle, ball, .7f), .42f) : (ball, .30f);
            if (knee.Y < .14f) yield return (knee, .30f);
        }
        foreach (var bone in new[] { Bone.Hips, Bone.Chest })
            if (bones[(int)bone].Place is { Y: < .24f } trunk) yield return (trunk, .60f);
    }

    /// <summary>How much lower a place of the floor is seen that lies nearer; darkness shows below a sole, not behind it.</summary>
    private static float Sunk(float nearer) => -.02f - .2f * nearer;

    /// <summary>What trunk and legs take up in one frame: where the fighter can be hit.</summary>
    public float[] Body(int frame)
    {
        var bones = Skeleton.Solve(fighter.Build, move.BoxedAt(frame));
        float half = .21f * fighter.Build.Girth;
        Vector3[] trunk = [bones[(int)Bone.Hips].Place, bones[(int)Bone.Chest].Place, bones[(int)Bone.Head].Place];
        Vector3[] ends = [.. trunk, bones[(int)Bone.ToeR].Place, bones[(int)Bone.ToeL].Place, bones[(int)Bone.Head].At(new(0, .23f, 0))];
        return Box(trunk.Min(p => p.X) - half, ends.Min(p => p.Y) - .05f, trunk.Max(p => p.X) + half, ends.Max(p => p.Y));
    }

    /// <summary>The middle of the boxes of all frames.</summary>
    private float[] Body()
    {
        var boxes = Enumerable.Range(0, move.Frames).Select(Body).ToArray();
        return [.. Enumerable.Range(0, 4).Select(side => boxes.Select(b => b[side]).Order().ElementAt(boxes.Length / 2))];
    }

    /// <summary>Everything that one hit passes from its first frame to its last.</summary>
    public float[] Strike(Move.Hit hit)
    {
        var boxes = Enumerable.Range(hit.From, hit.To - hit.From + 1).Select(frame => Swept(hit, frame)).ToArray();
        return [boxes.Min(b => b[0]), boxes.Min(b => b[1]), boxes.Max(b => b[2]), boxes.Max(b => b[3])];
    }

    private Dictionary<int, float[]> Hits()
    {
        var boxes = new Dictionary<int, float[]>();
        foreach (var hit in move.Hits)
            for (int frame = hit.From; frame <= hit.To; frame++) boxes.TryAdd(frame, Swept(hit, frame));
        return boxes;
    }

    /// <summary>What the weapon or limb passes in the last part of a frame.</summary>
    private float[] Swept(Move.Hit hit, int frame)
    {
        Vector3 low = new(9), high = new(-9);
        for (int i = 0; i <= 6; i++)
        {
            var bones = Skeleton.Solve(fighter.Build, move.BoxedAt(frame - .6f + i * .1f));
            var (from, to) = hit.What switch
            {
                "blade" => fighter.Blade(bones),
                "chest" => (bones[(int)Bone.Chest].Place, bones[(int)Bone.Chest].Place + new Vector3(.28f, 0, 0)),
                _ => Fighter.Limb(bones, hit.What),
            };
            (low, high) = (Vector3.Min(low, Vector3.Min(from, to)), Vector3.Max(high, Vector3.Max(from, to)));
        }
        return Box(low.X - hit.Grow, low.Y - hit.Grow, high.X + hit.Grow, high.Y + hit.Grow);
    }

    private ClipEvent Event(Move.Effect effect)
    {
        var tip = fighter.Blade(Stance.Of(fighter, move.At(effect.Frame))).Tip;
        var at = effect.At is { } place ? new Vector3(place, 0) : tip with { Y = effect.Kind == "dust" ? 0 : tip.Y };
        return new(effect.Frame, effect.Kind, Flat(at), effect.Size * UnitsPerMetre, effect.Life, effect.Aim);
    }

    private static float[] Box(float left, float bottom, float right, float top) =>
        [left * UnitsPerMetre, MathF.Max(0, bottom) * UnitsPerMetre, right * UnitsPerMetre, top * UnitsPerMetre];
}

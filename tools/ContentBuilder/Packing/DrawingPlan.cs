using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// Decides which frames of a fighter's clips get drawings of their own: extremes, smears and contacts all do, the rest is held
/// for a few frames, and a pose that was drawn before is used again.
/// </summary>
public sealed class DrawingPlan
{
    /// <summary>How far apart two poses may be, in metres, and still share a drawing.</summary>
    private const float SamePose = .066f;

    private readonly Fighter _fighter;
    private readonly List<(Vector3[] Points, string Face, Moment Moment)> _drawn = [];

    public DrawingPlan(Fighter fighter, IEnumerable<Move> moves)
    {
        _fighter = fighter;
        Clips = [.. moves.Select(Plan)];
    }

    public IReadOnlyList<ClipPlan> Clips { get; }

    private ClipPlan Plan(Move move)
    {
        var drawn = DrawnFrames(move);
        return new(move, Figures(move, drawn), Lights(move, drawn));
    }

    private Moment[] Figures(Move move, bool[] drawn)
    {
        var figures = new Moment[move.Frames];
        var here = new List<(Vector3[] Points, string Face, Moment Moment)>();
        for (int i = 0; i < move.Frames; i++)
        {
            if (!drawn[i])
            {
                figures[i] = figures[i - 1];
                continue;
            }
            var pose = move.At(i);
            var bones = Stance.Of(_fighter, pose);
            Vector3[] points = [.. bones.Select(b => b.Place), _fighter.Blade(bones).Tip];
            // Within a clip, a second turn of a whirl shows the pictures of the first.
            var known = _drawn.Concat(move.Loops ? [] : here.SkipLast(1));
            var same = known.FirstOrDefault(k => k.Face == pose.Face && Apart(k.Points, points) < SamePose * _fighter.Thrift);
            figures[i] = same.Moment ?? new(move, i);
            if (same.Moment == null) here.Add((points, pose.Face, figures[i]));
        }
        _drawn.AddRange(here);
        return figures;
    }

    private bool[] DrawnFrames(Move move)
    {
        var drawn = new bool[move.Frames];
        Vector3[] last = [];
        int held = 0;
        for (int i = 0; i < move.Frames; i++)
        {
            var now = TellingPoints(move.At(i));
            float moved = last.Length == 0 ? 9 : Apart(now, last);
            held++;
            if (!IsKey(move, i, held, moved) && !IsDue(move, i, held, moved)) continue;
            drawn[i] = true;
            (held, last) = (0, now);
        }
        return drawn;
    }

    /// <summary>Extremes, contacts and the smears before them always get their own drawing; long whirls go on twos.</summary>
    private bool IsKey(Move move, int frame, int held, float moved)
    {
        bool swinging = move.Trails.Any(t => frame >= t.From && frame <= t.To + .9f && (t.To - t.From < 6 || held >= 2));
        return frame == 0
            || move.Hits.Any(h => h.From == frame)
            || HasKey(move, frame) && moved > .05f * _fighter.Thrift
            || swinging && moved > .45f
            || move.Name == "walk" && held >= 2;
    }

    /// <summary>
    /// The rest goes on threes and fours, unless an extreme follows at once. No great way is jumped over without a drawing
    /// between, or recoveries would pop.
    /// </summary>
    private bool IsDue(Move move, int frame, int held, float moved) =>
        held >= 2 && moved > .85f * _fighter.Thrift
        || !HasKey(move, frame + 1) && (held >= 3 && moved > .22f * _fighter.Thrift || held >= 4 && moved > .12f * _fighter.Thrift)
        || held >= (move.Loops ? 3 : 10);

    private static bool HasKey(Move move, int frame) => move.Keys.Any(k => (int)MathF.Round(k.Frame) == frame);

    private Vector3[] TellingPoints(Pose pose)
    {
        var bones = Stance.Of(_fighter, pose);
        var (hilt, tip) = _fighter.Blade(bones);
        Bone[] telling = [Bone.Hips, Bone.Head, Bone.HandR, Bone.HandL, Bone.ToeR, Bone.ToeL];
        return [.. telling.Select(b => bones[(int)b].Place), Vector3.Lerp(hilt, tip, .6f)];
    }

    /// <summary>Trails are drawn with the figure and while they fade, whirls on threes.</summary>
    private static Moment?[] Lights(Move move, bool[] drawn)
    {
        var lights = new Moment?[move.Frames];
        for (int i = 0; i < move.Frames; i++)
        {
            bool trail = move.Trails.Any(t => t.Shows(i)), whirl = move.Effects.Any(e => e.Kind == Move.Whirl && e.Shows(i));
            bool fresh = move.Trails.Any(t => t.Shows(i) && (drawn[i] || i > t.To)) || whirl && i % 3 == 0;
            if (fresh) lights[i] = new(move, i);
            else if ((trail || whirl) && i > 0) lights[i] = lights[i - 1];
        }
        return lights;
    }

    private static float Apart(Vector3[] a, Vector3[] b)
    {
        float most = 0;
        for (int i = 0; i < a.Length; i++) most = MathF.Max(most, Vector3.DistanceSquared(a[i], b[i]));
        return MathF.Sqrt(most);
    }
}

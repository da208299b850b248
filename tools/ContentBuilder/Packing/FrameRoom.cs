using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Finds just enough canvas for one frame: the body, its cloth, and the way of the weapon.</summary>
public static class FrameRoom
{
    public static Room Of(Fighter fighter, Move move, int frame, float pixelsPerMetre)
    {
        bool lit = move.Trails.Any(t => t.Shows(frame)) || move.Effects.Any(e => e.Kind == Move.Whirl && e.Shows(frame));
        var room = lit ? new Vector4(1.4f, 1.4f, .4f, 1.9f) : new(-9);
        float first = lit ? MathF.Max(0, frame - 2.4f) : frame;
        for (float time = frame; time >= first; time -= .2f)
        {
            var bones = Skeleton.Solve(fighter.Build, move.At(time));
            var (hilt, tip) = fighter.Blade(bones);
            var clothes = time == frame ? new Vector4(.95f * fighter.Spread, .95f, .45f, .72f * fighter.Spread)
                : new(.1f, .1f, .25f, .45f * fighter.Spread);
            foreach (var bone in bones) room = Vector4.Max(room, Around(bone.Place) * 1.08f + clothes);
            var otherTip = fighter.LeftBlade(bones)?.Tip ?? tip;
            foreach (var point in new[] { tip, tip + (tip - hilt) * .25f, hilt - (tip - hilt) * .9f, otherTip })
                room = Vector4.Max(room, Around(point) * 1.10f + new Vector4(.32f));
        }
        // Whole pairs of pixels, so that the pivot never trembles.
        float pair = pixelsPerMetre / 2;
        return new(MathF.Ceiling(room.X * pair) / pair, MathF.Ceiling(room.Y * pair) / pair, MathF.Ceiling(room.Z * pair) / pair,
            MathF.Ceiling(room.W * pair) / pair);
    }

    private static Vector4 Around(Vector3 point) => new(-point.X, point.X, -point.Y, point.Y);
}

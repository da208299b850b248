using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Finds just enough canvas for one frame: the body, its cloth, and the way of the weapon.</summary>
public sealed class FrameRoom(Fighter fighter, Move move, float pixelsPerMetre)
{
    /// <param name="cloth">Every point of the frame's cloth.</param>
    public Room Of(int frame, IEnumerable<Vector3> cloth)
    {
        // Trails and whirls come near the camera, and so does what is swung: perspective makes both larger.
        var view = new CameraView(0, 0, 1, default, move.At(frame)[Channel.Lens], Shot.Eye);
        Vector4 Around(Vector3 point)
        {
            var seen = view.Warp(point, out _);
            return new(-seen.X, seen.X, -seen.Y, seen.Y);
        }

        var whirls = move.Effects.Where(e => e.Kind == Move.Whirl && e.Shows(frame)).ToArray();
        bool lit = whirls.Length > 0 || move.Trails.Any(t => t.Shows(frame));
        var room = lit ? new Vector4(1.4f, 1.4f, .4f, 1.9f) : new(-9);
        foreach (var whirl in whirls) room = Vector4.Max(room, Around(new(whirl.At?.X ?? 0, 0, 0)) + new Vector4(1.25f, 1.25f, .4f, 1.5f) * whirl.Size);
        foreach (var point in cloth) room = Vector4.Max(room, Around(point) + new Vector4(.14f));
        float first = lit ? MathF.Max(0, frame - 2.4f) : frame;
        for (float time = frame; time >= first; time -= .2f)
        {
            var bones = Stance.Of(fighter, move.At(time));
            var (hilt, tip) = fighter.Blade(bones);
            var clothes = time == frame ? new Vector4(.95f * fighter.Spread, .95f, .45f, .82f * fighter.Spread)
                : new(.1f, .1f, .25f, .45f * fighter.Spread);
            foreach (var bone in bones) room = Vector4.Max(room, Around(bone.Place) + clothes);
            Vector3[] swung = [tip + (tip - hilt) * .25f, fighter.LeftBlade(bones)?.Tip ?? tip];
            foreach (var point in fighter.Arms.SelectMany(arms => arms.Places(bones[(int)arms.Hand])).Concat(swung))
                room = Vector4.Max(room, Around(point) + new Vector4(.26f));
        }
        // Whole pairs of pixels, so that the pivot never trembles.
        float pair = pixelsPerMetre / 2;
        return new(MathF.Ceiling(room.X * pair) / pair, MathF.Ceiling(room.Y * pair) / pair, MathF.Ceiling(room.Z * pair) / pair,
            MathF.Ceiling(room.W * pair) / pair);
    }
}

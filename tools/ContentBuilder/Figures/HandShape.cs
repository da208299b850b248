using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A hand out of blobs: wrist, palm, four fingers and a thumb.</summary>
/// <param name="grip">Curl of the fingers and how far they spread.</param>
public sealed class HandShape(Frame frame, float thickness, Vector2 grip, int group)
{
    /// <summary>Length of each finger, and of its three bones.</summary>
    private static readonly float[] Fingers = [.95f, 1.05f, 1, .8f], Bones = [.042f, .029f, .022f];

    /// <summary>How far each joint bends in a fist.</summary>
    private static readonly float[] Bends = [1.45f, 1.7f, 1.1f];

    private float Curl => grip.X;

    /// <param name="tip">Makes the surface of a finger (0 to 3) or the thumb (4).</param>
    public IEnumerable<Blob> Blobs(int palm, Func<int, int> tip)
    {
        yield return Bone(palm, new(.004f, -.022f, 0), new(.004f, -.072f, 0), .030f, .041f, .02f, 1.9f);
        for (int i = 0; i < 4; i++)
            foreach (var bone in Finger(i, tip(i))) yield return bone;
        int thumb = tip(4);
        yield return Bone(palm, new(.004f, .012f, 0), new(.006f, -.030f, 0), .026f, .031f, .02f, 1.35f);
        yield return Bone(palm, new(.020f, -.030f, -.014f), new(.030f, -.056f, -.014f), .017f, .015f, .012f);
        for (int i = 0; i < 4 && Curl > .6f; i++) yield return Knuckle(i, palm);
        // The thumb lies across the fingers of a fist and stands off an open hand.
        var joint = Vector3.Lerp(new(.056f, -.062f, -.010f), new(.042f, -.066f, -.034f), Curl);
        var end = Vector3.Lerp(new(.070f, -.098f, -.012f), new(.012f, -.078f, -.052f), Curl);
        yield return Bone(palm, new(.026f, -.030f, -.008f), joint, .016f, .0135f, .015f);
        yield return Bone(thumb, joint, end, .0130f, .011f, .004f);
    }

    private IEnumerable<Blob> Finger(int i, int surface)
    {
        var from = new Vector3(.031f - i * .0195f, -.088f + (i == 3 ? .006f : 0), 0);
        float spread = (1.5f - i) * (.03f + grip.Y * .22f) * (1 - Curl), angle = 0;
        for (int j = 0; j < 3; j++)
        {
            angle += Curl * Bends[j] + .08f;
            float length = Bones[j] * Fingers[i];
            var to = from + new Vector3(spread * length, -MathF.Cos(angle) * length, -MathF.Sin(angle) * length);
            yield return Bone(surface, from, to, .0123f - j * .0012f, .0117f - j * .001f, .003f);
            from = to;
        }
    }

    private Blob Knuckle(int i, int palm)
    {
        float x = .031f - i * .0195f;
        return Bone(palm, new(x, -.090f, .006f), new(x, -.094f, .004f), .0125f, .0125f, .006f);
    }

    /// <param name="squash">Above 1, flattened from the back of the hand.</param>
    private Blob Bone(int surface, Vector3 from, Vector3 to, float radiusFrom, float radiusTo, float blend, float squash = 1) => new()
    {
        A = frame.At(from),
        B = frame.At(to),
        RadiusA = radiusFrom * frame.Size * thickness,
        RadiusB = radiusTo * frame.Size * thickness,
        Blend = blend * frame.Size,
        Flat = squash > 1 ? frame.Direction(Vector3.UnitZ) : default,
        Squash = squash,
        Group = group,
        Surface = surface,
    };
}

using System.Numerics;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>
/// The bones that are drawn: those of the pose, but no weapon sinks into the floor on which its owner stands. Boxes are measured
/// on the pose alone.
/// </summary>
public static class Stance
{
    /// <summary>Who is lower than the first height stands on the floor; above the second one the weapon may hang as it likes.</summary>
    private const float Standing = .07f, Flying = .30f;

    /// <summary>A curved blade turns its lowest place while it is lifted.</summary>
    private const int Rounds = 5;

    /// <summary>So much, in metres, may stick in the floor.</summary>
    private const float Scratch = .005f;

    /// <summary>A blade that is swung through below passes on the near side of the right hand, on the far side of the left one.</summary>
    private const float Sideways = .45f;

    public static Frame[] Of(Fighter fighter, Pose pose)
    {
        var bones = Skeleton.Solve(fighter.Build, pose);
        float weight = Math.Clamp((Flying - Lowest(bones)) / (Flying - Standing), 0, 1);
        Pose? lifted = null;
        for (int round = 0; round < Rounds && weight > 0; round++)
        {
            bool isClear = true;
            foreach (var arms in fighter.Arms)
            {
                var hand = bones[(int)arms.Hand];
                var (point, height) = arms.Lowest(hand);
                if (height >= -Scratch) continue;
                isClear = false;
                Lift(lifted ??= pose.Copy(), fighter.Build, arms.IsRight, point - hand.Place, -height * weight);
            }
            if (isClear) break;
            bones = Skeleton.Solve(fighter.Build, lifted!);
            if (weight < 1) break;              // between floor and air, one part of the way
        }
        return bones;
    }

    private static float Lowest(Frame[] bones) =>
        MathF.Min(MathF.Min(bones[(int)Bone.ToeR].Place.Y, bones[(int)Bone.ToeL].Place.Y), bones[(int)Bone.Hips].Place.Y - .16f);

    /// <summary>Turns the weapon in its hand until the point is so much higher; a hand that does not aim is raised itself.</summary>
    private static void Lift(Pose pose, Proportions build, bool right, Vector3 point, float by)
    {
        Channel aim = Channel.Aim[right], hand = Channel.Hand[right];
        var way = pose.Vector(aim);
        if (way == default)
        {
            pose[hand, 1] += by / (build.Arm + build.Fore);
            return;
        }
        way = Vector3.Normalize(way);
        float length = point.Length(), now = Angle(point.Y / length), then = Angle((point.Y + by) / length);
        float steep = Angle(way.Y) + (Vector3.Dot(point, way) < 0 ? now - then : then - now);
        var level = Vector3.Normalize(new(way.X, 0, way.Z + (right ? Sideways : -Sideways) * MathF.Abs(way.Y)));
        pose.Set(aim, level * MathF.Cos(steep) + Vector3.UnitY * MathF.Sin(steep));
    }

    private static float Angle(float sine) => MathF.Asin(Math.Clamp(sine, -1, 1));
}

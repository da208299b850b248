using System.Numerics;
using static System.MathF;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>Finds every bone's place from a pose: hands and feet are targets, elbows and knees follow.</summary>
public static class Skeleton
{
    /// <summary>The middle of a closed hand, where a shaft runs through it.</summary>
    private static readonly Vector3 Grasp = new(0, -.074f, -.026f);

    /// <summary>Fast frames may pull an arm this much longer than it is.</summary>
    private const float ArmStretch = 1.22f;

    public static Frame[] Solve(Proportions build, Pose pose)
    {
        var bones = new Frame[Enum.GetValues<Bone>().Length];
        Trunk(build, pose, bones);
        Arm(build, pose, bones, true);
        Arm(build, pose, bones, false);
        Leg(build, pose, bones, true);
        Leg(build, pose, bones, false);
        return bones;
    }

    private static void Trunk(Proportions build, Pose pose, Frame[] bones)
    {
        Vector3 turn = pose.Vector(Channel.Turn), spine = pose.Vector(Channel.Spine), look = pose.Vector(Channel.Look);
        var hips = (Frame.World with { Place = pose.Vector(Channel.Hips) }).Turned(turn.X, turn.Y, turn.Z);
        var waist = hips.Moved(new(0, build.Belly, 0)).Turned(spine.X * .45f, spine.Y * .45f, spine.Z * .45f);
        var chest = waist.Moved(new(0, build.Ribs, 0)).Turned(spine.X * .55f, spine.Y * .55f, spine.Z * .55f);
        var head = Frame.World.Turned(look.X, look.Y, look.Z);
        var up = Vector3.Normalize(chest.Y * 1.3f + head.Y + chest.X * .25f);
        var front = Vector3.Normalize(chest.X - up * Vector3.Dot(chest.X, up));
        var neck = new Frame(chest.At(new(-.012f, build.Torso, 0)), front, up, Vector3.Cross(front, up));
        bones[(int)Bone.Root] = Frame.World;
        bones[(int)Bone.Hips] = hips;
        bones[(int)Bone.Waist] = waist;
        bones[(int)Bone.Chest] = chest;
        bones[(int)Bone.Neck] = neck;
        bones[(int)Bone.Head] = head with { Place = neck.At(new(0, build.Neck, 0)), Size = build.Head };
    }

    private static void Arm(Proportions build, Pose pose, Frame[] bones, bool right)
    {
        var chest = bones[(int)Bone.Chest];
        float side = right ? 1 : -1;
        var reach = pose.Vector(Channel.Hand[right]);
        var shoulder = Shoulder(build, chest, reach, side);
        var hint = pose.Vector(Channel.Elbow[right]);
        if (hint == default) hint = chest.Direction(new(-.45f, -1, side * .55f));
        var target = shoulder + reach * (build.Arm + build.Fore);

        var hold = right ? default : pose.Pair(Channel.Hold);
        Frame onShaft = default;
        if (hold.X > 0)
        {
            onShaft = SecondHand(build, bones[(int)Bone.HandR], hold.Y, shoulder, hint);
            target = Vector3.Lerp(target, onShaft.Place, hold.X);
        }
        var limb = Reach(shoulder, target, hint, build.Arm, build.Fore, elbow: true, right, ArmStretch);
        var hand = hold.X > .5f ? onShaft : Hand(pose, limb.Lower, right);
        int first = (int)(right ? Bone.ArmR : Bone.ArmL);
        bones[first] = limb.Upper;
        bones[first + 1] = limb.Lower;
        bones[first + 2] = hand with { Place = limb.End, Size = build.Hand * pose[Channel.Big[right]] };
    }

    /// <summary>The shoulder rises and slides with the reach.</summary>
    private static Vector3 Shoulder(Proportions build, Frame chest, Vector3 reach, float side)
    {
        var local = chest.LocalDirection(reach);
        return chest.At(new(
            Math.Clamp(local.X, -.8f, 1f) * .055f,
            build.ShoulderY + Math.Clamp(local.Y + .35f, -.2f, 1.2f) * .05f,
            side * (build.Shoulder - Math.Max(0, local.X) * .02f)));
    }

    /// <summary>The left hand closes round the shaft that the right one holds; a few rounds find a wrist that suits the arm.</summary>
    private static Frame SecondHand(Proportions build, Frame lead, float along, Vector3 shoulder, Vector3 hint)
    {
        var shaft = lead.At(new(along, Grasp.Y, Grasp.Z));
        var toArm = Vector3.Normalize(shoulder + hint * .1f - shaft);
        Frame hand = default;
        for (int round = 0; round < 3; round++)
        {
            var up = Vector3.Normalize(toArm - lead.X * Vector3.Dot(toArm, lead.X));
            hand = new(default, lead.X, up, -Vector3.Cross(lead.X, up), build.Hand);
            hand = hand with { Place = shaft - hand.Direction(Grasp) * build.Hand };
            toArm = Reach(shoulder, hand.Place, hint, build.Arm, build.Fore, elbow: true, right: false).Lower.Y;
        }
        return hand;
    }

    /// <summary>A free hand points where the pose aims, or hangs from its arm.</summary>
    private static Frame Hand(Pose pose, Frame fore, bool right)
    {
        var aim = pose.Vector(Channel.Aim[right]);
        if (aim == default)
        {
            var roll = pose.Pair(Channel.Roll[right]) * PI / 180;
            Vector3 x = fore.X * Cos(roll.X) + fore.Z * Sin(roll.X), y = Vector3.Normalize(fore.Y),
                z = fore.Z * Cos(roll.X) - fore.X * Sin(roll.X);
            (y, z) = (y * Cos(roll.Y) + z * Sin(roll.Y), z * Cos(roll.Y) - y * Sin(roll.Y));
            return new(default, x, y, z);
        }
        var along = Vector3.Normalize(aim);
        var arm = Vector3.Normalize(fore.Y);
        var up = arm - along * Vector3.Dot(arm, along);
        if (up.Length() < .25f) up += (-fore.X - along * Vector3.Dot(-fore.X, along)) * .6f;
        // The flat of a held blade leans towards the camera, so it always reads.
        var flat = Vector3.Cross(Vector3.UnitZ, along);
        up = Vector3.Normalize(Vector3.Normalize(up) + flat * (Vector3.Dot(flat, up) < 0 ? -1.2f : 1.2f));
        return new(default, along, up, Vector3.Cross(along, up) * (right ? 1 : -1));
    }

    /// <summary>The foot is placed by its ball; the ankle follows from the lift of the heel.</summary>
    private static void Leg(Proportions build, Pose pose, Frame[] bones, bool right)
    {
        var hips = bones[(int)Bone.Hips];
        float side = right ? 1 : -1, size = build.Feet * pose[Channel.Big[right], 1];
        var ball = pose.Vector(Channel.Foot[right]);
        var toe = pose.Pair(Channel.Toe[right]);
        var flat = Frame.World.Turned(toe.X, 0, 0);
        var foot = flat.Turned(0, toe.Y, 0);
        var ankle = ball + foot.Direction(new(-build.Foot * size * .82f, build.Ankle * size, 0));
        var hip = hips.At(new(0, 0, side * build.Hip));
        var hint = pose.Vector(Channel.Knee[right]);
        if (hint == default) hint = flat.X * 1.2f + hips.X * .8f + hips.Z * side * .25f;

        var limb = Reach(hip, ankle, hint, build.Thigh, build.Shin, elbow: false, right);
        ball += limb.End - ankle;
        foot = foot with { Place = limb.End, Z = foot.Z * side, Size = size };
        // Toes stay flat while the heel lifts off the ground.
        bool planted = ball.Y < .06f && toe.Y > 0;
        var toes = planted ? flat with { Z = flat.Z * side } : foot;
        int first = (int)(right ? Bone.ThighR : Bone.ThighL);
        bones[first] = limb.Upper;
        bones[first + 1] = limb.Lower;
        bones[first + 2] = foot;
        bones[first + 3] = toes with { Place = ball, Size = size };
    }

    /// <summary>Two bones that reach for a target; the joint between them bends towards the hint.</summary>
    private static (Frame Upper, Frame Lower, Vector3 End) Reach(
        Vector3 from, Vector3 target, Vector3 hint, float upper, float lower, bool elbow, bool right, float longest = 1)
    {
        var way = target - from;
        float stretch = Math.Clamp(way.Length() / (upper + lower), 1, longest);
        upper *= stretch;
        lower *= stretch;
        float length = Math.Clamp(way.Length(), Math.Abs(upper - lower) + .02f, (upper + lower) * .997f);
        var along = way.Length() < 1e-4f ? -Vector3.UnitY : Vector3.Normalize(way);
        var side = hint - along * Vector3.Dot(hint, along);
        side = side.Length() < 1e-4f ? Vector3.UnitX : Vector3.Normalize(side);
        float x = (upper * upper + length * length - lower * lower) / (2 * length);
        var joint = from + along * x + side * Sqrt(Math.Max(0, upper * upper - x * x));
        var end = from + along * length;
        var front = elbow ? -side : side;
        return (Limb(from, joint, front, right, stretch), Limb(joint, end, front, right, stretch), end);
    }

    private static Frame Limb(Vector3 from, Vector3 to, Vector3 front, bool right, float stretch)
    {
        var y = Vector3.Normalize(from - to);
        var x = Vector3.Normalize(front - y * Vector3.Dot(front, y));
        return new(from, x, y * stretch, Vector3.Cross(x, y) * (right ? 1 : -1));
    }
}

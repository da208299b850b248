using System.Numerics;
using static System.MathF;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>
/// A flat row of numbers, so that poses mix freely. Targets are in world axes: x ahead, y up, z to the camera.
/// </summary>
public sealed class Pose
{
    /// <summary>What turns round a joint while it moves.</summary>
    private static readonly SidedChannel[] Swinging = [Channel.Hand, Channel.Aim, Channel.Elbow];

    /// <summary>What turns with the whole figure, as angles and as places.</summary>
    private static readonly Channel[] Yaws = [Channel.Turn, Channel.Look, Channel.Toe.Right, Channel.Toe.Left];
    private static readonly Channel[] Places =
    [
        Channel.Hips, Channel.Wind,
        .. new[] { Channel.Hand, Channel.Elbow, Channel.Aim, Channel.Foot, Channel.Knee }.SelectMany(c => new[] { c.Right, c.Left }),
    ];

    private readonly float[] _values = new float[Channel.Total];

    public Pose()
    {
        Set(Channel.Lens, 5);
        foreach (bool right in new[] { true, false })
        {
            Set(Channel.Big[right], 1, 1);
            Set(Channel.Grip[right], 1, 0);
        }
    }

    public string Face { get; set; } = "calm";

    public ReadOnlySpan<float> Values => _values;

    public float this[Channel channel, int i = 0]
    {
        get => _values[channel.Start + i];
        set => _values[channel.Start + i] = value;
    }

    public Vector2 Pair(Channel channel) => new(this[channel], this[channel, 1]);

    public Vector3 Vector(Channel channel) => new(this[channel], this[channel, 1], this[channel, 2]);

    public void Set(Channel channel, params ReadOnlySpan<float> values) => values.CopyTo(_values.AsSpan(channel.Start));

    public void Set(Channel channel, Vector3 value) => Set(channel, value.X, value.Y, value.Z);

    public Pose Copy()
    {
        var copy = new Pose { Face = Face };
        _values.CopyTo(copy._values, 0);
        return copy;
    }

    public static Pose Mix(Pose from, Pose to, float part)
    {
        var mixed = new Pose { Face = part < .5f ? from.Face : to.Face };
        for (int i = 0; i < mixed._values.Length; i++) mixed._values[i] = from._values[i] + (to._values[i] - from._values[i]) * part;
        foreach (var pair in Swinging)
            foreach (var channel in new[] { pair.Right, pair.Left })
                mixed.Set(channel, Swing(from.Vector(channel), to.Vector(channel), part));
        return mixed;
    }

    /// <summary>Turns the whole figure round its own axis, in degrees.</summary>
    public void Spin(float yaw)
    {
        foreach (var channel in Yaws) this[channel] += yaw;
        var world = Frame.World.Turned(yaw, 0, 0);
        foreach (var channel in Places) Set(channel, world.Direction(Vector(channel)));
    }

    /// <summary>The same pose for longer or shorter legs.</summary>
    public Pose ForLegs(float times)
    {
        var scaled = Copy();
        foreach (var channel in new[] { Channel.Hips, Channel.Foot.Right, Channel.Foot.Left }) scaled.Set(channel, Vector(channel) * times);
        return scaled;
    }

    /// <summary>Turns from a to b round the joint, so that hands travel on arcs.</summary>
    private static Vector3 Swing(Vector3 a, Vector3 b, float t)
    {
        float lengthA = a.Length(), lengthB = b.Length();
        if (lengthA < 1e-4f || lengthB < 1e-4f) return Vector3.Lerp(a, b, t);
        Vector3 u = a / lengthA, v = b / lengthB;
        float angle = Acos(Math.Clamp(Vector3.Dot(u, v), -1, 1));
        if (angle is < .01f or > 3.1f) return Vector3.Lerp(a, b, t);
        return (u * Sin((1 - t) * angle) + v * Sin(t * angle)) / Sin(angle) * (lengthA + (lengthB - lengthA) * t);
    }
}

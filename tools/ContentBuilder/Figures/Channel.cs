namespace Yearlight.ContentBuilder.Figures;

/// <summary>A few numbers of a pose under one name.</summary>
public sealed class Channel
{
    private static readonly Dictionary<string, Channel> Named = [];

    private Channel(string name, int start, int count) => (Name, Start, Count) = (name, start, count);

    // The order of these lines is the order of the numbers in a pose.

    /// <summary>Place of the pelvis.</summary>
    public static readonly Channel Hips = Add("hips", 3);

    /// <summary>Yaw, lean and tilt of the pelvis.</summary>
    public static readonly Channel Turn = Add("turn", 3);

    /// <summary>Yaw, lean and tilt of the chest on the pelvis.</summary>
    public static readonly Channel Spine = Add("spine", 3);

    /// <summary>Yaw, lean and tilt of the head in the world.</summary>
    public static readonly Channel Look = Add("look", 3);

    /// <summary>The hand as seen from the shoulder, in arm lengths.</summary>
    public static readonly SidedChannel Hand = AddPair("hand", 3);

    /// <summary>Where the elbow points.</summary>
    public static readonly SidedChannel Elbow = AddPair("elbow", 3);

    /// <summary>Where the thumb's side (a held weapon) points; 0 0 0 lets the hand hang from its arm.</summary>
    public static readonly SidedChannel Aim = AddPair("aim", 3);

    /// <summary>Twist and bend of the wrist when the hand does not aim.</summary>
    public static readonly SidedChannel Roll = AddPair("roll", 2);

    /// <summary>Curl of the fingers (0 open, 1 a fist) and how far they spread.</summary>
    public static readonly SidedChannel Grip = AddPair("grip", 2);

    /// <summary>Place of the ball of the foot.</summary>
    public static readonly SidedChannel Foot = AddPair("foot", 3);

    /// <summary>Yaw of the toes and lift of the heel.</summary>
    public static readonly SidedChannel Toe = AddPair("toe", 2);

    /// <summary>Where the knee points; 0 0 0 is over the toes.</summary>
    public static readonly SidedChannel Knee = AddPair("knee", 3);

    /// <summary>Drawn size of hand and foot.</summary>
    public static readonly SidedChannel Big = AddPair("big", 2);

    /// <summary>The left hand on the weapon: 0 free, 1 held, and how far up the shaft from the right one.</summary>
    public static readonly Channel Hold = Add("hold", 2);

    /// <summary>The air that cloth and hair feel.</summary>
    public static readonly Channel Wind = Add("wind", 3);

    /// <summary>Distance of the camera in metres: a small one foreshortens strongly.</summary>
    public static readonly Channel Lens = Add("lens", 1);

    /// <summary>All numbers of a pose.</summary>
    public static int Total { get; private set; }

    public string Name { get; }
    public int Start { get; }
    public int Count { get; }

    /// <summary>The channel of a name; "hand" names both "handR" and "handL".</summary>
    public static Channel[] Find(string name) =>
        Named.TryGetValue(name, out var one) ? [one] : Named.TryGetValue(name + "R", out var right) ? [right, Named[name + "L"]] : [];

    private static Channel Add(string name, int count)
    {
        var channel = Named[name] = new(name, Total, count);
        Total += count;
        return channel;
    }

    private static SidedChannel AddPair(string name, int count) => new(Add(name + "R", count), Add(name + "L", count));
}

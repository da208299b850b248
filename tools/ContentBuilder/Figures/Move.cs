using System.Numerics;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A clip: timed poses at 30 frames a second, with the trails, effects and hits that belong to it.</summary>
public sealed record Move(string Name, int Frames, bool Loops)
{
    /// <summary>The effect that winds round the body, before and behind it.</summary>
    public const string Whirl = "swirl";

    public List<Key> Keys { get; } = [];
    public List<Trail> Trails { get; } = [];
    public List<Effect> Effects { get; } = [];
    public List<Hit> Hits { get; } = [];

    /// <summary>Keys that boxes are measured on, if they are not the drawn ones: who tumbles is struck as one body.</summary>
    public List<Key> BoxKeys { get; } = [];

    /// <summary>Whether light has to be drawn round the body itself; other effects are films that a game plays.</summary>
    public bool HasLight => Trails.Count > 0 || Effects.Any(e => e.Kind == Whirl);

    public static Move Still(Pose pose) => new("still", 1, false) { Keys = { new(0, pose, Ease.Line) } };

    /// <summary>The pose at any time, also between frames.</summary>
    public Pose At(float frame) => At(Keys, frame);

    /// <summary>The pose that boxes are measured on.</summary>
    public Pose BoxedAt(float frame) => At(BoxKeys.Count > 0 ? BoxKeys : Keys, frame);

    private Pose At(List<Key> keys, float frame)
    {
        if (Loops) frame = (frame % Frames + Frames) % Frames;
        int i = keys.FindLastIndex(k => k.Frame <= frame);
        if (i < 0) return keys[0].Pose;
        if (i == keys.Count - 1 && !Loops) return keys[i].Pose;
        Key from = keys[i], to = i + 1 < keys.Count ? keys[i + 1] : keys[0] with { Frame = Frames };
        float t = (frame - from.Frame) / (to.Frame - from.Frame);
        return Pose.Mix(from.Pose, to.Pose, to.Ease switch
        {
            Ease.In => t * t,
            Ease.Out => 1 - (1 - t) * (1 - t),
            Ease.Line => t,
            _ => t * t * (3 - 2 * t),
        });
    }

    public readonly record struct Key(float Frame, Pose Pose, Ease Ease);

    /// <summary>What a blade or a limb leaves in the air between two moments.</summary>
    /// <param name="What">"blade", or the end of a limb such as "handR".</param>
    /// <param name="Paint">The paint of a limb's smear.</param>
    public readonly record struct Trail(string What, float From, float To, string Paint)
    {
        public bool OfBlade => What == "blade";

        /// <summary>Trails fade for two more frames.</summary>
        public bool Shows(int frame) => frame >= From && frame <= To + 2;
    }

    /// <summary>Something that goes off.</summary>
    /// <param name="At">In metres from the root; null is the weapon's tip.</param>
    /// <param name="Aim">An angle in radians.</param>
    public readonly record struct Effect(string Kind, float Frame, float Life, Vector2? At, float Size, float Aim)
    {
        public bool Shows(int frame) => frame >= Frame && frame < Frame + Life;
    }

    /// <summary>The frames in which something hurts, and how much larger than it the hit box is.</summary>
    public readonly record struct Hit(int From, int To, string What, float Grow);
}

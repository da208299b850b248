using System.Reflection;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A fighter's build: lengths in metres, and drawn sizes relative to a common fighter.</summary>
public sealed class Proportions
{
    public float Thigh { get; private set; } = .45f;
    public float Shin { get; private set; } = .44f;
    public float Ankle { get; private set; } = .09f;
    public float Hip { get; private set; } = .095f;
    public float Foot { get; private set; } = .15f;
    public float Belly { get; private set; } = .11f;
    public float Ribs { get; private set; } = .12f;
    public float Torso { get; private set; } = .27f;
    public float Neck { get; private set; } = .075f;
    public float Shoulder { get; private set; } = .185f;
    public float ShoulderY { get; private set; } = .20f;
    public float Arm { get; private set; } = .29f;
    public float Fore { get; private set; } = .265f;
    public float Head { get; private set; } = 1;
    public float Hand { get; private set; } = 1;
    public float Feet { get; private set; } = 1;
    public float Girth { get; private set; } = 1;

    /// <summary>Length of the legs compared with a common fighter's; borrowed poses are scaled by it.</summary>
    public float Legs => (Thigh + Shin) / .925f;

    /// <summary>Reads a `build` line; what it leaves out keeps the common length.</summary>
    public static Proportions Read(DataLine line)
    {
        var proportions = new Proportions();
        foreach (var length in typeof(Proportions).GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (line.Has(length.Name.ToLowerInvariant())) length.SetValue(proportions, line.Number(length.Name.ToLowerInvariant()));
        return proportions;
    }
}

using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>The three flat tones of a cloud: towards the sun, between, and in its heart.</summary>
public sealed record CloudTones(Vector3 Lit, Vector3 Middle, Vector3 Dark)
{
    public CloudTones(string lit, string middle, string dark) : this(Colours.Parse(lit), Colours.Parse(middle), Colours.Parse(dark)) { }
}

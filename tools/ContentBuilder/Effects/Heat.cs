using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Four flat colours from cold to hot; a formula's value picks one of them.</summary>
public sealed record Heat(Vector3 Edge, Vector3 Low, Vector3 Mid, Vector3 Hot)
{
    public static readonly Heat Ember = Of("#7a1f2a", "#e2562b", "#ffb545", "#fff6d8");
    public static readonly Heat Dust = Of("#4d3f58", "#a08c90", "#dccbb8", "#f4ead6");

    public static Heat Of(string edge, string low, string mid, string hot) =>
        new(Colours.Read(edge), Colours.Read(low), Colours.Read(mid), Colours.Read(hot));

    /// <summary>The colour with its cover; nothing at 0 and below.</summary>
    public Vector4 At(float value) => value <= 0 ? default : new(value < .10f ? Edge : value < .34f ? Low : value < .66f ? Mid : Hot, 1);
}

using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>The sea behind a stage.</summary>
public static class Water
{
    /// <summary>The colour of the water at a place; see <see cref="Stage.AddGround"/>.</summary>
    public static Vector3 At(float x, float z, float depth, string deep, string shallow, string glint)
    {
        float n = Layered(x * .5f, z * 1.1f + Sin(x * .4f), 3), r = Layered(x * .9f + 40, z * 2.6f, 3);
        var c = Vector3.Lerp(Parse(deep), Parse(shallow), Math.Clamp((1 - depth) * 1.25f + (n - .5f) * .5f, 0, 1));
        if (r > .64f) c = Vector3.Lerp(c, Parse(glint), .30f);
        return c;
    }

    /// <summary>The light's road over the water: it follows the eye, so it stays with the sky while the waves slide below.</summary>
    public static void AddShine(Stage stage, float near, string glint, float at, float wide)
    {
        var layer = stage.AddLayer("shine", 0, Stage.FootOf(near), Stage.Horizon - .02f, 80);
        layer.Pixels(at - wide * 5, layer.Bottom, at + wide * 5, layer.Top, (x, y) =>
        {
            float s = 1 - y / Stage.Horizon;
            float z = Stage.BehindLine(s);
            float path = Exp(-Abs(x - at) / (wide * (.55f + s)));
            return Layered(x / s * .9f + 40, z * 2.6f, 3) > .70f - .26f * path && path > .05f
                ? new(Parse(glint), Min(1, .12f + .9f * path)) : default;
        }, thin: true);
    }
}

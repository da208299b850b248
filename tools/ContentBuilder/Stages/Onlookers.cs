using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>
/// Who watches a duel: flat people in the tones of their stage, so that they never draw the eye away from the fighters.
/// In a few drawings they lean, wave and lift their lamps.
/// </summary>
/// <param name="cloth">Three tones: robes, the robes between them, faces and hands.</param>
/// <param name="rim">The light that grazes them, and the side it comes from.</param>
public sealed class Onlookers((string Robe, string Other, string Skin) cloth, (string Colour, float Side) rim)
{
    private const int Frames = 4;
    private const float Apart = .56f;

    private const string Robe = "M-.25 0 C-.30 .5 -.31 1.0 -.21 1.25 C-.12 1.36 .12 1.36 .21 1.25 C.31 1.0 .30 .5 .25 0Z";

    /// <summary>What tide people wear on their heads, then what raven people do.</summary>
    private static readonly string[][] Hats =
    [
        ["M-.33 .08 C-.14 .13 -.1 .30 0 .33 C.1 .30 .14 .13 .33 .08 C.14 .03 -.14 .03 -.33 .08Z",
            "M-.14 .02 C-.17 .2 -.08 .22 -.03 .20 C-.1 .34 .1 .36 .06 .20 C.12 .2 .17 .14 .14 -.02 C.06 .1 -.06 .1 -.14 .02Z",
            "M-.15 -.12 C-.2 .1 -.12 .19 0 .19 C.12 .19 .2 .1 .15 -.12 C.13 .04 -.05 .1 -.15 -.12Z"],
        ["M-.2 -.2 C-.23 .1 -.14 .2 .0 .21 L.12 .34 L.14 .17 C.2 .1 .21 -.05 .17 -.2 C.13 .08 -.1 .08 -.2 -.2Z",
            "M-.18 -.2 L-.17 .1 L-.3 .26 L-.1 .2 L-.12 .38 L.03 .21 L.1 .3 L.13 .15 C.2 .05 .18 -.1 .15 -.2 C.12 .06 -.1 .06 -.18 -.2Z",
            "M-.15 -.05 C-.17 .12 -.1 .18 0 .18 C.1 .18 .17 .12 .15 -.02 C.05 .06 -.05 .06 -.15 -.05Z"],
    ];

    /// <summary>Of the raven people: hoods and crests instead of broad hats, feathers on poles instead of lamps.</summary>
    public bool AreRavens { get; init; }

    /// <summary>The colour of the boat in which they stand; none if empty.</summary>
    public string Boat { get; init; } = "";

    /// <summary>The colour of the lamps that some of them hold; none if empty.</summary>
    public string Lamp { get; init; } = "";

    /// <summary>Lets people watch from a layer of a stage: groups of two kinds, each in its own time.</summary>
    /// <param name="size">The height of a grown person is 1.7 times this.</param>
    public void Watch(Stage stage, string layer, float size, string name, int count, params ReadOnlySpan<(float X, float Y)> places)
    {
        var groups = new UnitCanvas[Math.Min(2, places.Length)];
        for (int i = 0; i < groups.Length; i++) groups[i] = Paint(count, name.Length * 7 + count + i * 5, 110 * size);
        for (int i = 0; i < places.Length; i++)
        {
            int kind = i % groups.Length;
            stage.Parts.Add(new(layer, $"{name}-{kind + 1}", groups[kind], places[i].X, places[i].Y, Frames, 2.6f + .5f * Pick(i, 3), Boat.Length > 0 ? Motion.Bob : Motion.Watch,
                .028f * size, 1.1f + .5f * Pick(i, 4), i * .37f % 1, Scale: size, Mirrored: i / 2 % 2 == 1));
        }
    }

    /// <summary>A group side by side, its middle at 0.</summary>
    private UnitCanvas Paint(int count, int seed, float pixelsPerUnit)
    {
        float half = Boat.Length > 0 ? 2.1f : count * Apart / 2 + .45f, low = Boat.Length > 0 ? -.4f : -.1f;
        return Props.Strip(Frames, -half, low, half, 2.4f, Max(40, pixelsPerUnit), (canvas, frame) => canvas.Relief(() =>
        {
            Group(canvas, count, seed, frame);
            if (Boat.Length == 0) return;
            canvas.Svg(Boat, "M-2.0 .78 C-1.7 .42 -1.3 .34 -.9 .32 L.9 .32 C1.3 .34 1.7 .46 2.05 .95 C1.95 .3 1.6 -.2 1.1 -.3 L-1.0 -.3 C-1.5 -.2 -1.85 .2 -2.0 .78Z");
            canvas.Line(cloth.Skin, .04f, -1.62f, .2f, -.9f, .12f, .9f, .12f, 1.7f, .26f);
        }, (rim.Side * .035f, .035f, Colours.Skia(rim.Colour))));
    }

    private void Group(UnitCanvas canvas, int count, int seed, int frame)
    {
        for (int layer = 0; layer < 2; layer++)
            for (int i = layer; i < count; i += 2)
                Person(canvas, (i - (count - 1) / 2f) * Apart + .12f * (Pick(i, seed) - .5f), i + seed * 13, frame, layer == 0);
    }

    private void Person(UnitCanvas canvas, float x, int who, int frame, bool behind)
    {
        float turn = Sin((frame / (float)Frames + Pick(who, 2)) * 2 * PI), size = Pick(who, 3) < .16f ? .68f : .9f + .16f * Pick(who, 4);
        string robe = behind ? cloth.Other : cloth.Robe;
        if (Boat.Length == 0) canvas.Oval(cloth.Other, x + .08f, 0, .36f, .05f, .4f);
        canvas.Canvas.Save();
        canvas.Canvas.Translate(x, 0);
        canvas.Canvas.Scale(size, size);
        canvas.Canvas.RotateDegrees(turn * 2.4f);
        const float shoulder = 1.18f;
        float side = Pick(who, 5) < .5f ? -1 : 1, does = Pick(who, 6);
        if (does < .3f) Wave(canvas, robe, side, shoulder, turn);
        else if (does < .55f) Carry(canvas, robe, side, shoulder, turn);
        canvas.Svg(robe, Robe);
        FoldArms(canvas, behind ? cloth.Robe : cloth.Other, side, shoulder);
        canvas.Oval(cloth.Skin, .02f * side, shoulder + .28f, .115f, .14f);
        canvas.Svg(behind ? cloth.Robe : cloth.Other, Hats[AreRavens ? 1 : 0][(int)(Pick(who, 7) * 2.99f)], 0, shoulder + .32f, 1, side);
        canvas.Canvas.Restore();
    }

    private void FoldArms(UnitCanvas canvas, string sleeve, float side, float shoulder)
    {
        canvas.Horn(sleeve, .12f, .10f, .2f, side * -.2f, shoulder - .08f, side * -.23f, shoulder - .34f, side * .07f, shoulder - .38f);
        canvas.Oval(cloth.Skin, side * .11f, shoulder - .37f, .05f, .045f);
        canvas.Svg(sleeve, "M-.02 .62 L.05 .62 L.12 0 L.02 0Z", 0, 0, 1, side);
    }

    private void Wave(UnitCanvas canvas, string robe, float side, float shoulder, float turn)
    {
        float hand = side * (.34f + .09f * turn), up = shoulder + .52f + .07f * turn;
        canvas.Horn(robe, .15f, .09f, 0, side * .14f, shoulder, side * .31f, shoulder + .18f, hand, up);
        canvas.Oval(cloth.Skin, hand, up + .04f, .055f, .065f);
    }

    /// <summary>Something on a pole: a lamp, or a feather.</summary>
    private void Carry(UnitCanvas canvas, string robe, float side, float shoulder, float turn)
    {
        float x = side * .36f, top = shoulder + .74f + .05f * turn;
        canvas.Line(cloth.Other, .035f, x, shoulder - .5f, x + side * .03f, top);
        canvas.Horn(robe, .14f, .09f, 0, side * .14f, shoulder - .02f, side * .27f, shoulder - .2f, x, shoulder - .06f);
        if (Lamp.Length == 0)
            canvas.Svg(cloth.Skin, "M0 0 C.16 .08 .2 .3 .1 .46 C-.06 .34 -.06 .14 0 0Z", x + side * .03f, top - .08f, .9f, side);
        else
        {
            canvas.Glow(Lamp, .5f, x + side * .03f, top, .3f, SkiaSharp.SKBlendMode.SrcOver);
            canvas.Oval(Lamp, x + side * .03f, top, .085f, .11f);
        }
    }
}

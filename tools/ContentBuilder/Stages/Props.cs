using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Things that several stages share: lamps, bells, glitter, birds.</summary>
public static class Props
{
    /// <summary>A picture strip: every frame is painted into its own window.</summary>
    public static UnitCanvas Strip(int frames, float l, float b, float r, float t, float pixelsPerUnit, Action<UnitCanvas, int> draw)
    {
        float w = Round((r - l) * pixelsPerUnit) / pixelsPerUnit;
        var canvas = new UnitCanvas(l, b, l + w * frames, t, pixelsPerUnit);
        for (int i = 0; i < frames; i++)
        {
            canvas.Canvas.Save();
            canvas.Canvas.Translate(i * w, 0);
            canvas.Canvas.ClipRect(SKRect.Create(l, b, w, t - b));
            draw(canvas, i);
            canvas.Canvas.Restore();
        }
        return canvas;
    }

    public static UnitCanvas Lamp(string paper, string core, string frame, float pixelsPerUnit = 96)
    {
        var canvas = new UnitCanvas(-.9f, -1.3f, .9f, .1f, pixelsPerUnit);
        canvas.Glow(paper, .62f, 0, -.42f, .85f, SKBlendMode.SrcOver);
        canvas.Line(frame, .025f, 0, 0, 0, -.2f);
        canvas.Svg(frame, "M-.10 -.18 L.10 -.18 L.15 -.25 L-.15 -.25Z");
        canvas.Svg(paper, "M-.13 -.25 C-.27 -.36 -.22 -.56 -.11 -.64 L.11 -.64 C.22 -.56 .27 -.36 .13 -.25Z");
        canvas.Svg(core, "M-.09 -.28 C-.19 -.38 -.15 -.54 -.08 -.61 L.08 -.61 C.15 -.54 .19 -.38 .09 -.28Z");
        canvas.Oval("#fffbe8", 0, -.47f, .065f, .105f);
        canvas.Line(frame, .014f, -.07f, -.26f, -.09f, -.45f, -.06f, -.63f);
        canvas.Line(frame, .014f, .07f, -.26f, .09f, -.45f, .06f, -.63f);
        canvas.Svg(frame, "M-.12 -.63 L.12 -.63 L.08 -.69 L-.08 -.69Z");
        canvas.Line(frame, .02f, 0, -.69f, 0, -.86f);
        return canvas;
    }

    public static UnitCanvas Bell(string light, string mid, string dark, string rim, float pixelsPerUnit = 96)
    {
        var canvas = new UnitCanvas(-.75f, -1.6f, .75f, .1f, pixelsPerUnit);
        canvas.Relief(() =>
        {
            canvas.Line(dark, .07f, 0, .02f, 0, -.2f);
            canvas.Svg(mid, "M-.14 -.16 C-.34 -.22 -.36 -.5 -.38 -.78 C-.40 -.98 -.50 -1.10 -.58 -1.20 L.58 -1.20 C.50 -1.10 .40 -.98 .38 -.78 C.36 -.5 .34 -.22 .14 -.16Z");
            canvas.Svg(dark, "M.10 -.16 C.34 -.22 .36 -.5 .38 -.78 C.40 -.98 .50 -1.10 .58 -1.20 L.14 -1.20 C.20 -.9 .2 -.5 .10 -.16Z");
            canvas.Svg(light, "M-.22 -.3 C-.28 -.5 -.28 -.74 -.30 -.86 L-.20 -.86 C-.2 -.7 -.2 -.5 -.14 -.3Z");
            canvas.Svg(dark, "M-.40 -.90 L.40 -.90 L.42 -.97 L-.42 -.97Z");
            canvas.Oval(dark, 0, -1.27f, .1f, .1f);
            canvas.Svg(rim, "M-.56 -1.16 L.56 -1.16 L.60 -1.22 L-.60 -1.22Z");
        }, (-.03f, .02f, Skia(rim)));
        return canvas;
    }

    /// <summary>Points of light on water, other ones in every frame; laid on additively.</summary>
    public static UnitCanvas Glitter(string colour, float wide, float low, float high, int count, int frames = 4,
        float pixelsPerUnit = 64) =>
        Strip(frames, -wide / 2, low, wide / 2, high, pixelsPerUnit, (canvas, f) =>
        {
            for (int i = 0; i < count; i++)
            {
                float t = Pick(i, f * 3 + 1);
                float y = high - (high - low) * t * t;
                float x = (Pick(i, f * 3 + 2) + Pick(i, f * 3 + 3) - 1) * wide * (.22f + .28f * t);
                float w = .02f + .16f * t * Pick(i, f + 40);
                canvas.Line(Skia(colour, .25f + .6f * Pick(i, f + 50)), .012f + .018f * t, x - w, y, x + w, y);
            }
        });

    /// <summary>A long wisp of mist, dust or driven snow; it drifts past.</summary>
    public static UnitCanvas Veil(string colour, float cover, float wide, float high, int seed)
    {
        var canvas = new UnitCanvas(-wide / 2, 0, wide / 2, high, 40);
        canvas.Pixels((x, y) =>
        {
            float across = 1 - 4 * x * x / (wide * wide), up = 1 - Abs(2 * y / high - 1);
            float wisp = Layered(x * .55f + seed, y * 2.6f / high + seed + Layered(x * .3f, seed, 2), 3) - .62f + .24f * Min(across * 1.6f, up * 1.5f);
            return new(Parse(colour), cover * (wisp > .09f ? 1 : wisp > 0 ? .5f : 0) * Math.Clamp(across * 2, 0, 1));
        });
        return canvas;
    }

    /// <summary>A flock: wings beat over the frames.</summary>
    public static UnitCanvas Birds(string colour, int count, float wide, int seed, float size = .16f) =>
        Strip(6, -wide / 2, -.6f, wide / 2, .9f, 80, (canvas, f) =>
        {
            for (int i = 0; i < count; i++)
            {
                float x = (Pick(i, seed) - .5f) * (wide - .6f);
                float y = (Pick(i, seed + 1) - .4f) * 1.0f;
                float k = size * (.6f + .6f * Pick(i, seed + 2));
                float up = Sin((f / 6f + Pick(i, seed + 3)) * 2 * PI) * .6f + .1f;
                canvas.Svg(colour, FormattableString.Invariant(
                    $"M0 0 C-.3 {up * .6f + .2f} -.7 {up + .1f} -1.1 {up * .8f - .05f} C-.7 {up * .9f - .1f} -.3 {up * .4f - .05f} 0 -.2 C.3 {up * .4f - .05f} .7 {up * .9f - .1f} 1.1 {up * .8f - .05f} C.7 {up + .1f} .3 {up * .6f + .2f} 0 0Z"), x, y, k);
            }
        });
}

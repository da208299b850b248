using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The great lamp: the crown of the strait at last light, with the banners of both peoples.</summary>
public sealed class GreatLamp
{
    private readonly Stage _stage = new("beacon", "The Great Lamp", "both", "last light, the lamp burns for the winner");

    /// <summary>The layer right behind the fighters.</summary>
    private const float NearDepth = .72f;
    private static readonly float NearFoot = FootOf(NearDepth);

    /// <summary>The layer of the lamp itself; it rises from a rock below the edge, so that its bowl stands in the middle of a close view.</summary>
    private const float LampDepth = .5f;
    private static readonly float LampFoot = FootOf(LampDepth) - .8f;

    public static Stage Paint()
    {
        var place = new GreatLamp();
        place.Sky();
        place.Sea();
        place.Shores();
        place.Lamp();
        place.Fire();
        place.Ground();
        place.Stands();
        place.Banners();
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var sun = new Vector2(0, 2.75f);
        var sky = new Sky(sun, (0, "#141542"), (.3f, "#3a1f5e"), (.55f, "#8e2b5c"), (.78f, "#e0544a"), (.93f, "#ffab55"), (1, "#ffe19a"))
        {
            Glow = new(.46f, .26f, .08f),
            Spread = 1.7f,
            Streaks = (.65f, "#ff9f66"),
        }.PaintOn(_stage);
        var air = new CloudTones("#ffcf88", "#d9505a", "#4a2058");
        sky.Cloud(-6.3f, 3.7f, 3.5f, 1.7f, 5, sun, air);
        sky.Cloud(6.3f, 3.9f, 3.4f, 1.8f, 16, sun, air);
        sky.Cloud(-8.6f, 6.3f, 3.3f, 1.7f, 26, sun, air);
        sky.Cloud(8.9f, 6.6f, 3.2f, 1.7f, 36, sun, air);
        sky.Cloud(-2.6f, 7.9f, 3.2f, 1.0f, 46, sun, air);
        sky.Cloud(3.8f, 8.2f, 2.7f, .9f, 56, sun, air);
        for (int i = 0; i < 60; i++)
            sky.Oval("#ffe9d0", (Pick(i, 1) - .5f) * 21, 7.2f + 2.4f * Pick(i, 2), .011f, .011f, .3f + .6f * Pick(i, 4));
        sky.Relief(() => sky.Ridge("#b0445a", 2, x => 2.2f + .75f * Layered(x * .6f + 9, 3) * Math.Clamp(Abs(x) * .3f - .3f, .05f, 1)),
            (.0f, .03f, Skia("#ffd08a")));
    }

    private void Sea()
    {
        _stage.AddGround("sea", .03f, .62f, (x, z, s) => Water.At(x, z, s, "#48204f", "#f0894f", "#ffe6a0"), 64);
        Water.AddShine(_stage, .62f, "#ffe6a0", 0, 1.2f);
        _stage.Parts.Add(new("shine", "glitter", Props.Glitter("#ffe09a", 6, 0, 1.25f, 90), 0, .9f, 4, 6, Adds: true));
    }

    /// <summary>Lamps on one shore, watch fires on the other.</summary>
    private void Shores()
    {
        float ds = .22f, gs = FootOf(ds);
        var shore = _stage.AddLayer("shores", ds, gs - .2f, 5.2f, 88);
        shore.Relief(() =>
        {
            for (int i = 0; i < 7; i++)
                Buildings.House(shore, -3.2f - i * .95f, gs - .1f, .8f, .5f + .25f * i + .5f * Pick(i, 3), "#7c2c58", "#5a204e", "#ffb070",
                    1, i);
            for (int i = 0; i < 5; i++)
                Buildings.Crag(shore, "#6a2652", 3.6f + i * 1.4f, gs - .2f, 1.3f, 1.2f + .45f * i + .5f * Pick(i, 9), i + 3);
        }, (0, .025f, Skia("#ffb070")));
        shore.Haze("#ff9a5c", .6f, gs - .2f, gs + 1.6f);
    }

    /// <summary>The bowl of fire before a fan of mirrors that is half wave, half wing.</summary>
    private void Lamp()
    {
        var lamp = _stage.AddLayer("lamp", LampDepth, LampFoot - .4f, 9.4f, 96);
        lamp.Canvas.Save();
        lamp.Canvas.Translate(0, LampFoot);
        lamp.Canvas.Scale(.70f, .70f);
        for (int i = -5; i <= 5; i++)
        {
            float a = i * .265f;
            lamp.Canvas.Save();
            lamp.Canvas.Translate(0, 3.6f);
            lamp.Canvas.RotateDegrees(-a * 180 / PI);
            float length = 4.3f - .16f * Abs(i);
            lamp.Relief(() =>
            {
                string c = i < 0 ? "#3d5f7c" : i > 0 ? "#6b2f5c" : "#8a5a4a";
                string d = i < 0 ? "#2c4568" : i > 0 ? "#4e2350" : "#6b4048";
                lamp.Svg(c, i <= 0 ? $"M-.13 1.0 C-.5 2.2 -.5 3.4 0 {length:0.00} C.5 3.4 .5 2.2 .13 1.0Z"
                    : $"M-.13 1.0 C-.45 2.0 -.55 3.0 -.35 {length - .5f:0.00} L.1 {length:0.00} C.5 3.3 .45 2.2 .13 1.0Z");
                lamp.Svg(d, $"M0 1.0 C.1 2.2 .12 3.4 0 {length - .05f:0.00} C.5 3.4 .5 2.2 .13 1.0Z");
                lamp.Line("#ffb35c", .028f, 0, 1.15f, 0, length - .3f);
            }, (0, -.055f, Skia("#ffc46c")), (-.03f, .02f, Skia("#ff8f5c")));
            lamp.Canvas.Restore();
        }
        lamp.Glow("#ff8a3a", .75f, 0, 4.1f, 3.4f);
        lamp.Relief(() =>
        {
            lamp.Svg("#5b2f4c", "M-1.7 3.5 C-1.55 2.5 -.8 2.05 -.32 1.95 L-.42 .5 C-.9 .3 -1.5 .25 -1.9 -.4 L1.9 -.4 C1.5 .25 .9 .3 .42 .5 L.32 1.95 C.8 2.05 1.55 2.5 1.7 3.5Z", 0, 0);
            lamp.Svg("#3f2142", "M.25 3.5 C.45 2.7 .35 2.2 .05 1.95 L.08 .5 C.4 .3 .7 .2 .8 -.4 L1.9 -.4 C1.5 .25 .9 .3 .42 .5 L.32 1.95 C.8 2.05 1.55 2.5 1.7 3.5Z", 0, 0);
            lamp.Svg("#c97a3e", "M-1.85 3.42 L1.85 3.42 L1.78 3.66 L-1.78 3.66Z M-.46 1.86 L.46 1.86 L.46 2.0 L-.46 2.0Z M-.52 .46 L.52 .46 L.52 .62 L-.52 .62Z", 0, 0);
            for (int i = -3; i <= 3; i++) lamp.Oval("#c97a3e", i * .38f, 2.95f + .03f * i * i, .085f, .12f);
        }, (-.03f, .05f, Skia("#ffc46c")), (.03f, .05f, Skia("#ffc46c")));
        lamp.Canvas.Restore();
        lamp.Haze("#ff9a5c", .35f, LampFoot - .2f, LampFoot + 1.6f);
    }

    private void Fire()
    {
        var flame = Heat.Ember;
        var fire = new UnitCanvas(-1.9f, -.25f, -1.9f + 3.8f * 8, 3.5f, 64);
        fire.Pixels((x, y) =>
        {
            int f = (int)((x + 1.9f) / 3.8f);
            float t = f / 8f;
            x -= f * 3.8f;
            if (y < -.02f) return default;
            float lick = Noise.Looping(x * 2.3f + 20, y * 1.15f - t * 4, 4) * .62f + Noise.Looping(x * 5.2f + 9, y * 2.6f - t * 8,
                8) * .38f;
            float side = x / (1.42f - .10f * y);
            float v = (1 - side * side) * 1.30f - y * .56f + (lick - .5f) * (.8f + y * .5f);
            return flame.At(Min(v, (1.45f - Abs(x)) * 5));
        }, 3);
        _stage.Parts.Add(new("lamp", "fire", fire, 0, LampFoot + 2.53f, 8, 12, Scale: .72f));
        var glow = new UnitCanvas(-5, -4, 5, 4, 24);
        glow.Glow("#ff9a48", .55f, 0, 0, 4, SKBlendMode.SrcOver);
        _stage.Parts.Add(new("lamp", "fireglow", glow, 0, LampFoot + 3.2f, Motion: Motion.Flicker, Amount: .35f, Period: .7f, Adds: true));
    }

    /// <summary>Rings of slabs round the lamp, with bronze inlay.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .56f, 2, (x, z, s) =>
        {
            float r = new Vector2(x, (z - .4f) * 1.0f).Length(), a = Atan2(z - .4f, x);
            float ring = r / 1.55f;
            int n = (int)Floor(ring);
            float cells = 8 + n * 6;
            float u = (a / (2 * PI) + .5f) * cells + n * .5f;
            float id = Hash((int)Floor(u) + 40, n);
            float fu = u - Floor(u);
            float fr = ring - n;
            float side = Math.Clamp(x * .12f, -1, 1);
            var c = Vector3.Lerp(Vector3.Lerp(Parse("#6b5076"), Parse("#54617f"), Math.Clamp(-side, 0, 1)), Parse("#7a3f66"),
                Math.Clamp(side, 0, 1)) * (.80f + .22f * id)
                * (.78f + .30f * Math.Clamp((z + 2) / 6, 0, 1) + .16f * Exp(-(z - .6f) * (z - .6f) / 3));
            float eu = Min(fu, 1 - fu) * 2 * PI * r / cells, er = Min(fr, 1 - fr) * 1.55f;
            if (Min(eu, er) < .028f)
                c *= .55f;
            else if (Min(eu, er) < .065f) c += new Vector3(.15f, .07f, .05f);
            if (n % 3 == 2 && fr is > .30f and < .70f)
            {
                // Bronze inlay: waves on one half, feathers on the other.
                float w = a * (n + 1) * 4;
                float v = (fr - .5f) * 5;
                float m = x < 0 ? Abs(v - .55f * Sin(w)) : Abs(Abs(v) * .8f - (w / PI - Floor(w / PI)));
                c = m < .26f ? Parse("#e69a4c") : c * .72f;
            }
            float warm = Exp(-new Vector2(x * .34f, (z - 6) * .25f).LengthSquared());
            return Vector3.Lerp(c, Parse("#ffae5e"), warm * .55f);
        });
    }

    /// <summary>Steps on both sides of the lamp, full of those for whom it will burn: tide people on the left, raven people on the right.</summary>
    private void Stands()
    {
        const float depth = .62f, rise = .5f;
        const int steps = 3;
        float foot = FootOf(depth);
        var stands = _stage.AddLayer("stands", depth, foot - .2f, foot + rise * steps + .1f, 72);
        stands.Relief(() =>
        {
            for (int step = steps; step > 0; step--)
                foreach (int side in new[] { -1, 1 })
                {
                    float inner = side * (2.3f + .55f * step), top = foot + rise * step;
                    stands.Polygon(step % 2 == 0 ? "#7c3a5c" : "#8a4360", inner, foot - .2f, inner, top - .12f, inner + side * .12f, top, side * 16,
                        top, side * 16, foot - .2f);
                }
        }, (0, .035f, Skia("#ffb566", .8f)));
        stands.Haze("#ff9a5c", .3f, foot - .2f, foot + 1.6f);
        Onlookers tide = new(("#5c4a72", "#4b3a66", "#a8655e"), ("#ffb566", 1)) { Lamp = "#ffd98a" },
            ravens = new(("#7a2f52", "#5c2648", "#b5665c"), ("#ffb566", -1)) { AreRavens = true };
        for (int step = steps; step > 0; step--)
        {
            var places = new (float X, float Y)[6];
            for (int i = 0; i < places.Length; i++) places[i] = (3.3f + .55f * step + i * 1.62f + .2f * Pick(i, step), foot + rise * step);
            ravens.Watch(_stage, "stands", .6f, "raven-people", 4, places);
            tide.Watch(_stage, "stands", .6f, "tide-people", 4, [.. places.Select(place => (-place.X, place.Y))]);
        }
    }

    private void Banners()
    {
        var rim = _stage.AddLayer("rim", NearDepth, NearFoot - .1f, 6.6f, 96);
        var left = new Banner("#1f7f86", "#135566", "#f4e2b4", 1.0f, 2.5f).Paint("wave");
        var right = new Banner("#b92b48", "#701a42", "#f1e3d2", 1.0f, 2.5f).Paint("feather");
        int n = 0;
        foreach (float x in new[] { -14.6f, -10.2f, -5.9f, 5.9f, 10.2f, 14.6f })
        {
            rim.Relief(() =>
            {
                rim.Svg("#3d2148", "M-.34 -.1 L-.26 .5 L-.14 .6 L-.10 4.3 L.10 4.3 L.14 .6 L.26 .5 L.34 -.1Z M-.85 3.9 L.85 3.9 L.85 4.02 L-.85 4.02Z", x, NearFoot);
                if (x < 0) rim.Svg("#c97a3e", "M-.28 4.3 C-.4 4.7 -.1 5.1 .3 4.95 C.1 4.9 0 4.75 .12 4.62 C.25 4.5 .2 4.35 .1 4.3Z", x,
                    NearFoot);
                else rim.Svg("#c97a3e", "M-.1 4.3 C-.4 4.7 -.2 5.2 .25 5.3 C.1 5.0 .35 4.7 .1 4.3Z", x, NearFoot);
            }, (x < 0 ? .035f : -.035f, .02f, Skia("#ffb566")));
            _stage.Parts.Add(new("rim", x < 0 ? "banner-tide" : "banner-raven", x < 0 ? left : right, x, NearFoot + 3.9f, 8, 10,
                Phase: n++ * .19f, Scale: .9f));
        }
        rim.Relief(() =>
        {
            for (int i = -16; i <= 16; i++)
            {
                float x = i * 1.12f;
                rim.Svg("#774766", "M-.5 -.1 L-.5 .38 L-.34 .5 L.34 .5 L.5 .38 L.5 -.1Z", x, NearFoot);
            }
        }, (0, .03f, Skia("#ffb566")));
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("ember", 46, "#ffae55") { Size = (.010f, .030f), Speed = new(.4f, .9f), Sway = .4f, Depth = .8f,
            Adds = true });
        _stage.Particles.Add(new("ember", 14, "#ff8a48") { Size = (.03f, .06f), Speed = new(.6f, 1.2f), Sway = .5f, Depth = 1.3f,
            Adds = true });
        _stage.Light = new() { Tint = "#fff2ec", Rim = "#ffc27a", Shadow = "#1c0c2c", Air = "#ffb27c", RimFrom = new(.2f, .95f),
            Sun = new(.2f, .8f, .55f), FloorSun = new(.05f, .75f, -.75f), AirStrength = .5f, Dust = "#e0b6c0" };
    }
}

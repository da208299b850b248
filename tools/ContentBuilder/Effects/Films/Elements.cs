using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Matter;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>Hits of fire, ice, thunder, stone and poison.</summary>
public static class Elements
{
    public static IEnumerable<Film> All() =>
    [
        HitFire(), HitIce(), HitThunder(), HitStone(), HitPoison(),
    ];

    private static Film HitFire() => new("hit-fire", 11, -1.5f, -1.2f, 1.5f, 2.0f, (frame, _, i) =>
    {
        float t = (i + .5f) / 11, eased = EaseOut(t);
        if (t > .35f)
            frame.Add(Smoke, Puffs(Cloud(8, j => new((Pick(j, 3) - .5f) * 1.3f, .2f + .9f * t * (.5f + Pick(j, 4)),
                (.16f + .16f * Pick(j, 5)) * Clamp(1.5f - t * 1.25f))), Clamp(t * 1.3f - .5f), 4));
        frame.Add(Ember, Blast(0, .25f * t, .62f + .55f * eased, t, 5, Max(0, t - .28f) * 1.35f));

        frame.Add(Ember, Chips(0, 0, 16, .3f, 1.4f, .085f, 9, t, -.35f, 0, 6.28f, .6f));
    });

    private static Film HitIce() => new("hit-ice", 11, -1.5f, -1.7f, 1.5f, 1.5f, (frame, _, i) =>
    {
        float t = (i + .5f) / 11, grow = EaseOut(t * 3.2f, 2), gone = Max(0, t - .5f) * 2;
        frame.Add(Frost, Ring(0, 0, .5f + .75f * EaseOut(t), .05f * Thin(t), 1, .3f, 1));
        if (gone < .05f)
        {
            frame.Add(Frost, Crystals(0, 0, 11, 1.32f * grow, 5, .2f, 6.28f, .13f));
            frame.Add(Frost, Crystals(0, 0, 9, .80f * grow, 9, .5f, 6.28f, .20f));
        }
        else
            for (int j = 0; j < 14; j++)
            {
                float a = j * .449f + .2f, r = .35f + .95f * EaseOut(gone) * (.6f + .5f * Pick(j, 3));
                frame.Add(Frost, Crystals(Cos(a) * r, Sin(a) * r - .55f * gone * gone, 1, (.42f + .2f * Pick(j, 4)) * (1.1f - gone), j + 20,
                    a + gone * (Pick(j, 6) - .5f) * 4, .1f, .32f));
            }
        if (t < .3f) frame.Add(Frost, Star(0, 0, .6f, .3f, 4, 12, .5f, 0, .34f));
        frame.Add(Snow, Balls(Cloud(14, j =>
        {
            float a = Pick(j, 7) * 6.28f, r = .4f + .9f * EaseOut(t) * Pick(j, 8);
            return new(Cos(a) * r, Sin(a) * r - t * t * .4f, .045f * Clamp(1.2f - t));
        })));
    });

    private static Film HitThunder() => new("hit-thunder", 10, -1.7f, -1.5f, 1.7f, 2.8f, (frame, _, i) =>
    {
        float t = (i + .5f) / 10;
        int flick = i / 2 * 5;
        float w = (i % 2 == 0 ? 1 : .62f) * (1.08f - t);
        for (int j = 0; j < 7; j++)
        {
            float a = j * .9f + .4f + flick, r = .75f + .6f * Pick(j, flick);
            frame.Add(Storm, Bolt(.10f * w, flick + j * 3, .55f, 0, 0, Cos(a) * r * .5f, Sin(a) * r * .5f, Cos(a + .3f) * r,
                Sin(a + .3f) * r));
        }
        if (t < .55f) frame.Add(Storm, Bolt(.24f * w, flick + 2, .32f, .45f, 2.65f, -.15f, 1.5f, 0, 0));
        frame.Add(Storm, Star(0, 0, .95f * (1.15f - t * .7f), .5f, flick + 3, 12, .9f, Hollow(t, .4f), .26f));
        frame.Add(Brass, Chips(0, 0, 12, .2f, 1.35f, .07f, 9, t, .5f));
    });

    private static Film HitStone() => new("hit-stone", 12, -1.8f, -1.4f, 1.8f, 1.9f, (frame, _, i) =>
    {
        float t = (i + .5f) / 12;
        frame.Add(Dust, Puffs(Cloud(13, j =>
        {
            float a = Pick(j, 6) * 6.28f, r = .25f + .8f * EaseOut(t) * Pick(j, 7);
            return new(Cos(a) * r, Sin(a) * r * .7f + .1f, (.16f + .20f * Pick(j, 8)) * (.6f + t) * Clamp(1.4f - t * 1.2f));
        }), Clamp(t * 1.4f - .5f), 2));
        if (t < .3f) frame.Add(Gold, Star(0, 0, .75f, .4f, 8, 10, .6f, 0, .35f));
        frame.Add(Rubble, Rocks([.. Enumerable.Range(0, 13).Select(j =>
        {
            float a = -.5f + 4.1f * (j + Pick(j, 1)) / 13;
            float r = .25f + 1.35f * EaseOut(t, 1.7f) * (.5f + .6f * Pick(j, 2));
            return new Vector4(Cos(a) * r, Sin(a) * r + .5f * t - 2.1f * t * t, (.14f + .18f * Pick(j, 3)) * Clamp(1.7f - t * 1.35f),
                t * 7 * (Pick(j, 4) - .5f));
        })], 5));
    });

    private static Film HitPoison() => new("hit-poison", 12, -1.4f, -1.2f, 1.4f, 1.7f, (frame, _, i) =>
    {
        float t = (i + .5f) / 12, eased = EaseOut(t);
        frame.Add(Bog, Puffs(Cloud(14, j =>
        {
            float a = Pick(j, 16) * 6.28f, r = (.15f + .75f * eased) * Pick(j, 17);
            return new(Cos(a) * r, Sin(a) * r * .85f + .35f * t, (.20f + .18f * Pick(j, 18)) * (.5f + .8f * eased) * Clamp(1.5f
                - t * 1.2f));
        }), Clamp(t * 1.3f - .35f), 7));
        if (t < .5f) frame.Add(Venom, Star(0, 0, .55f + .5f * eased, .2f, 4, 9, .2f, Hollow(t, .15f), .42f));
        frame.Add(Venom, Balls(Cloud(15, j =>
        {
            float a = Pick(j, 26) * 6.28f, r = .2f + 1.0f * eased * (.35f + .7f * Pick(j, 27));
            return new(Cos(a) * r, Sin(a) * r + .45f * t, (.05f + .10f * Pick(j, 28)) * Clamp(1.35f - t * 1.1f));
        })));
    });
}

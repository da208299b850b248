using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Matter;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>Dust and air under jumps, dashes and falls.</summary>
public static class Footwork
{
    public static IEnumerable<Film> All() =>
    [
        FloorHit(), FloorHitHeavy(), Landing(), JumpRing(), AirJumpRing(), DashStart(), DashStop(), AirDashStart(),
        AirDashStop(), WalkDust(),
    ];

    private static Film FloorHit() => new("floor-hit", 9, -1.8f, -.12f, 1.8f, 1.1f, (frame, _, i) =>
    {
        float t = (i + .5f) / 9;
        frame.Add(Dust, Billow(Roll(20, t, 1.15f, .95f, 4), Clamp(t * 1.3f - .55f), 3));
        frame.Add(Bone, OnFloor(Chips(0, .05f, 12, .2f, 1.1f, .06f, 6, t, .9f, .35f, 2.4f)));
        if (t < .4f) frame.Add(Bone, OnFloor(Star(0, 0, .6f, 0, 5, 12, 1.1f, Hollow(t, .1f), .3f)));
    }, Glow: .25f);

    private static Film FloorHitHeavy() => new("floor-hit-heavy", 13, -2.6f, -.25f, 2.6f, 2.2f, (frame, _, i) =>
    {
        float t = (i + .5f) / 13, eased = EaseOut(t);
        frame.Add(Dust, Billow(Roll(34, t, 2.1f, 1.55f, 14), Clamp(t * 1.3f - .55f), 3));
        frame.Add(Dust, Billow(Cloud(12, j => new((Pick(j, 31) - .5f) * .9f * (.5f + t), 1.5f * EaseOut(t) * Pick(j, 32) + .1f,
            (.14f + .16f * Pick(j, 33)) * Clamp(1.35f - t * 1.2f))), Clamp(t * 1.4f - .5f), 8));
        frame.Add(Rubble, Rocks([.. Enumerable.Range(0, 16).Select(j =>
        {
            float a = .35f + 2.45f * (j + Pick(j, 1)) / 16;
            float r = .2f + 2.1f * EaseOut(t, 1.8f) * (.5f + .6f * Pick(j, 2));
            return new Vector4(Cos(a) * r, Max(.05f, Sin(a) * r - 2.6f * t * t), (.07f + .12f * Pick(j, 3)) * Clamp(1.8f - t * 1.4f),
                t * 7 * (Pick(j, 4) - .5f));
        })], 5));
        if (t < .38f) frame.Add(Brass, OnFloor(Star(0, 0, 1.1f + .4f * eased, 0, 5, 16, 1.2f, Hollow(t, .1f), .30f)));
        frame.Add(Bone, Ring(0, .02f, .6f + 1.9f * eased, .10f * Thin(t), .11f, .1f));
    }, Glow: .35f);

    private static Film Landing() => new("landing", 8, -1.5f, -.1f, 1.5f, .7f, (frame, _, i) =>
    {
        float t = (i + .5f) / 8;
        frame.Add(Dust, Billow(Roll(16, t, .95f, .70f, 7), Clamp(t * 1.3f - .5f), 5));
    }, Glow: 0);

    private static Film JumpRing() => new("jump-ring", 8, -1.2f, -.3f, 1.2f, .9f, (frame, _, i) =>
    {
        float t = (i + .5f) / 8, eased = EaseOut(t);
        frame.Add(Dust, Billow(Roll(12, t, .7f, .55f, 9), Clamp(t * 1.4f - .5f), 5));
        frame.Add(Bone, Ring(0, .04f, .25f + .8f * eased, .075f * Thin(t), .20f, .1f));
        frame.Add(Bone, Rays(0, .05f, 9, .2f + .35f * eased, .45f + .45f * eased, .022f * (1 - t), 5, PI / 2, 1.7f));
    }, Glow: .2f);

    private static Film AirJumpRing() => new("air-jump-ring", 9, -1.3f, -.9f, 1.3f, .5f, (frame, _, i) =>
    {
        float t = (i + .5f) / 9, eased = EaseOut(t);
        frame.Add(Tide, Ring(0, 0, .22f + .82f * eased, .085f * Thin(t), .30f, .12f, 0, t > .5f ? .4f : 0));
        frame.Add(Tide, Ring(0, -.16f * eased, .16f + .52f * eased, .045f * Thin(t), .30f, .1f));
        frame.Add(Bone, Chips(0, -.05f, 12, .2f, .85f, .05f, 5, t, .3f, PI + .3f, PI - .6f));
    }, Glow: .6f);

    private static Film DashStart() => new("dash-start", 8, -1.9f, -.1f, .6f, 1.0f, (frame, _, i) =>
    {
        float t = (i + .5f) / 8;
        frame.Add(Dust, Billow(Roll(18, t, 1.6f, .85f, 17, -1), Clamp(t * 1.3f - .5f), 5));
        for (int j = 0; j < 5; j++)
            frame.Add(Bone, Cut(-.55f - .75f * EaseOut(t) * (.6f + .5f * Pick(j, 2)), .18f + j * .13f, PI - .05f * j, .52f * (1.1f - t),
                .022f * (1.1f - t)));
    }, Glow: .15f);

    private static Film DashStop() => new("dash-stop", 9, -.5f, -.1f, 1.7f, 1.0f, (frame, _, i) =>
    {
        float t = (i + .5f) / 9;
        frame.Add(Dust, Billow(Roll(18, t, 1.3f, .95f, 27, 1), Clamp(t * 1.3f - .5f), 5));
        frame.Add(Rubble, OnFloor(Chips(.15f, .05f, 9, .1f, 1.2f, .055f, 6, t, .6f, .1f, 1.0f)));
    }, Glow: 0);

    private static Film AirDashStart() => new("air-dash-start", 8, -1.8f, -.9f, .6f, .9f, (frame, _, i) =>
    {
        // A ring seen nearly from its edge, pushed back, with wind lines through it.
        float t = (i + .5f) / 8, eased = EaseOut(t);
        frame.Add(Tide, (x, y) =>
        {
            float r = .28f + .52f * eased;
            float dx = (x + .35f * eased) / .32f;
            float d = Sqrt(dx * dx + y * y);
            float k = .095f * (1 - t);
            return k < .005f ? 0 : (k - Abs(d - r)) / k * 1.1f;
        });
        for (int j = 0; j < 7; j++)
            frame.Add(Bone, Cut(-.45f - .7f * eased * (.6f + .5f * Pick(j, 2)), (j - 3) * .17f, PI,
                .55f * (1.1f - t) * (.6f + .6f * Pick(j, 3)), .024f * (1.1f - t)));
    }, Glow: .5f);

    private static Film AirDashStop() => new("air-dash-stop", 7, -.6f, -.9f, 1.1f, .9f, (frame, _, i) =>
    {
        float t = (i + .5f) / 7, eased = EaseOut(t);
        for (int j = 0; j < 3; j++)
        {
            int q = j;
            frame.Add(q == 0 ? Tide : Bone, (x, y) =>
            {
                float dx = x + .5f - q * .17f - .2f * eased;
                float d = Sqrt(dx * dx + y * y * .8f);
                float k = (.075f - q * .016f) * (1 - t) * Clamp(1.2f - Abs(y) * 1.5f);
                return dx < 0 || k < .004f ? 0 : (k - Abs(d - .62f)) / k * 1.1f;
            });
        }
    }, Glow: .4f);

    private static Film WalkDust() => new("walk-dust", 6, -.6f, -.08f, .8f, .4f, (frame, _, i) =>
    {
        float t = (i + .5f) / 6;
        frame.Add(Dust, Billow(Roll(7, t, .36f, .42f, 37), Clamp(t * 1.4f - .5f), 5));
    }, Glow: 0);
}

using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;
using static System.MathF;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>The light that belongs to a body in motion: arcs of the blade, smears of limbs, whirls that pass behind and in front.</summary>
/// <param name="view">Of the light; the body may be seen with finer samples.</param>
public sealed class MoveLight(Fighter fighter, Move move, DepthCanvas body, CameraView view, int samples)
{
    /// <summary>How many frames an arc stays behind the blade, and a smear behind a limb.</summary>
    public const float ArcLife = 2.2f, SmearLife = 1.1f;

    /// <summary>How far, in metres, the left hand's weapon has to come to leave an arc too.</summary>
    private const float LeastSwing = .5f;

    /// <summary>How much bright paint adds to what lies behind instead of covering it.</summary>
    private const float Glow = .6f;

    private readonly float _finer = body.View.PixelsPerMetre / view.PixelsPerMetre;

    public Sprite Draw(int frame)
    {
        var light = new Sprite(view, samples);
        foreach (var trail in move.Trails) AddTrail(light, trail, frame);
        foreach (var effect in move.Effects.Where(e => e.Kind == Move.Whirl)) AddWhirl(light, effect, frame);
        return light;
    }

    /// <summary>The way of the blade or limb during the last frames, sampled finely.</summary>
    private void AddTrail(Sprite light, Move.Trail trail, int frame)
    {
        if (frame < trail.From || frame > trail.To + (trail.OfBlade ? 2 : .5f)) return;
        float from = Max(trail.From, frame - (trail.OfBlade ? ArcLife : SmearLife)), to = Min(frame, trail.To);
        Frame[][] way = [.. Enumerable.Range(0, 49).Select(i => Stance.Of(fighter, move.At(from + (to - from) * i / 48f)))];
        float fade = Max(0, frame - trail.To) / 2.5f;
        if (!trail.OfBlade)
        {
            Sweep(light, RoundOff([.. way.Select(bones => Fighter.Limb(bones, trail.What))], 60), fighter.SmearHeat(trail.Paint), fade, frame, 0);
            return;
        }
        Sweep(light, RoundOff([.. way.Select(fighter.Blade)], 60), fighter.Heat, fade, frame, Glow);
        (Vector3 Hilt, Vector3 Tip)[] left = [.. way.Select(fighter.LeftBlade).OfType<(Vector3, Vector3)>()];
        if (left.Length > 0 && left.Max(at => Vector3.Distance(at.Tip, left[^1].Tip)) > LeastSwing)
            Sweep(light, RoundOff(left, 60), fighter.Heat, fade, frame + 7, Glow);
    }

    /// <summary>
    /// Two ribbons of fire that wind up around the fighter: past the shins before him and past the shoulders behind him, so that belt
    /// and hands stay free.
    /// </summary>
    private void AddWhirl(Sprite light, Move.Effect effect, int frame)
    {
        float t = (frame - effect.Frame) / effect.Life, size = effect.Size;
        if (t is < 0 or >= 1) return;
        var at = effect.At ?? default;
        for (int arm = 0; arm < 2; arm++)
        {
            var path = new (Vector3, Vector3)[48];
            for (int i = 0; i < path.Length; i++)
            {
                float u = i / 47f, angle = arm * PI + t * 9 + u * 5.6f, radius = (.62f + u * .30f) * size;
                float nearer = Sin(angle), width = (.24f - .09f * nearer) * Sin(PI * Min(1, u * 1.1f)) * size;
                float up = .02f + u * .95f + t * .10f - .5f * nearer;
                float y = at.Y + (.02f + .5f * (up + Sqrt(up * up + .03f))) * size;        // levels out above the floor
                var low = new Vector3(at.X + Cos(angle) * radius, y, Sin(angle) * radius);
                path[i] = (low, low + new Vector3(Cos(angle) * .10f, width + .02f, Sin(angle) * .10f));
            }
            Sweep(light, path, fighter.Heat, Max(0, t - .6f), (int)effect.Frame + 3 + arm * 3, Glow);
        }
    }

    /// <summary>Rounds off the corners that keys leave in a path.</summary>
    private static (Vector3 Hilt, Vector3 Tip)[] RoundOff((Vector3 Hilt, Vector3 Tip)[] path, int times)
    {
        for (; times > 0; times--)
        {
            var round = ((Vector3 Hilt, Vector3 Tip)[])path.Clone();
            for (int i = 1; i + 1 < path.Length; i++)
            {
                var (before, here, after) = (path[i - 1], path[i], path[i + 1]);
                round[i] = ((before.Hilt + here.Hilt * 2 + after.Hilt) / 4, (before.Tip + here.Tip * 2 + after.Tip) / 4);
            }
            path = round;
        }
        return path;
    }

    /// <summary>A path as a burning sheet, from old to new and from hilt to tip; it is hidden where the body stands in front.</summary>
    private void Sweep(Sprite light, (Vector3 Hilt, Vector3 Tip)[] path, Heat heat, float fade, int seed, float glow)
    {
        var scene = new Scene(view);
        var net = new Vector3[path.Length, 6];
        for (int r = 0; r < path.Length; r++)
            for (int c = 0; c < 6; c++) net[r, c] = Vector3.Lerp(path[r].Hilt, path[r].Tip, c / 5f);
        Solids.Grid(scene, net, false, 0, 0);
        using var sheet = new DepthCanvas(scene, samples);
        Burn(light, sheet.Pixels(samples), (x, y) =>
        {
            int at = sheet.Index(x, y);
            float depth = sheet.Depth[at], before = body.DepthAt((int)((x + .5f) * _finer), (int)((y + .5f) * _finer));
            if (depth == DepthCanvas.Empty || depth < before - .02f) return 0;
            float across = sheet.Across[at].X, age = 1 - sheet.Across[at].Y;
            float value = Pow(across, .8f) * 1.25f - age * (1.05f + fade * .6f) - fade * .55f;
            if (value < -.375f) return 0;       // streaks add no more than that
            // Long streaks along the swing eat the arc away from the hilt and from the past.
            float streak = Noise.At(across * 9 + seed, age * 1.6f + seed) * .6f + Noise.At(across * 26 + seed * 3, age * 2.5f) * .4f;
            value += (streak - .5f) * .75f;
            // A blade covers where its arc begins; without one, tongues of fire of different lengths do.
            if (fighter.Arms.Count == 0) value -= 1.6f * Max(0, 1 - age / (.02f + .34f * Noise.At(across * 15 + seed, 3)));
            return across > .97f ? value - (across - .97f) * 12 : value;
        }, heat, glow);
    }

    private void Burn(Sprite light, SKRectI area, Func<int, int, float> formula, Heat heat, float glow)
    {
        for (int y = area.Top; y < area.Bottom; y++)
            for (int x = area.Left; x < area.Right; x++)
            {
                Vector4 sum = default;
                for (int j = 0; j < samples; j++)
                    for (int i = 0; i < samples; i++) sum += heat.At(formula(x * samples + i, y * samples + j));
                if (sum.W > 0) Lay(light.Pixels.AsSpan((y * light.Width + x) * 4, 4), sum / (samples * samples), glow);
            }
    }

    /// <summary>Bright paint covers less than it should, so it adds light to what lies behind.</summary>
    private static void Lay(Span<byte> pixel, Vector4 colour, float glow)
    {
        float cover = colour.W;
        colour.W *= 1 - glow * Max(0, (colour.X + colour.Y + colour.Z) / 3 - .25f) / .75f;
        for (int i = 0; i < 4; i++) pixel[i] = (byte)Min(255, colour[i] * 255 + pixel[i] * (1 - cover) + .5f);
    }
}

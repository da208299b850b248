using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Smooth lines through a few given points.</summary>
public static class Curves
{
    /// <summary>The point at `t` (0 to 1) of a curve that runs through all `points`.</summary>
    public static Vector3 Through(ReadOnlySpan<Vector3> points, float t)
    {
        float at = Math.Clamp(t, 0, 1) * (points.Length - 1);
        int i = Math.Min((int)at, points.Length - 2);
        var (b, c) = (points[i], points[i + 1]);
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 < points.Length ? points[i + 2] : c * 2 - b;
        var w = Weights(at - i);
        return a * w.X + b * w.Y + c * w.Z + d * w.W;
    }

    /// <summary>Replaces each stretch between two points by `steps` short ones.</summary>
    public static Vector2[] Smooth(ReadOnlySpan<Vector2> points, bool closed, int steps = 6)
    {
        int n = points.Length;
        var smooth = new List<Vector2>();
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            var (b, c) = (points[i], points[(i + 1) % n]);
            var a = closed || i > 0 ? points[(i + n - 1) % n] : b * 2 - c;
            var d = closed || i + 2 < n ? points[(i + 2) % n] : c * 2 - b;
            for (int step = 0; step < steps; step++)
            {
                var w = Weights(step / (float)steps);
                smooth.Add(a * w.X + b * w.Y + c * w.Z + d * w.W);
            }
        }
        if (!closed) smooth.Add(points[^1]);
        return [.. smooth];
    }

    /// <summary>A value that runs softly through `stops`, evenly spaced from 0 to 1.</summary>
    public static float Ramp(ReadOnlySpan<float> stops, float t)
    {
        if (stops.Length == 1) return stops[0];
        float at = Math.Clamp(t, 0, 1) * (stops.Length - 1);
        int i = Math.Min((int)at, stops.Length - 2);
        float part = at - i;
        part = part * part * (3 - 2 * part);
        return stops[i] + (stops[i + 1] - stops[i]) * part;
    }

    /// <summary>How much each of four neighbouring points counts at `t` between the second and the third.</summary>
    public static Vector4 Weights(float t)
    {
        float t2 = t * t;
        float t3 = t2 * t;
        return new Vector4(2 * t2 - t - t3, 2 - 5 * t2 + 3 * t3, t + 4 * t2 - 3 * t3, t3 - t2) * .5f;
    }
}

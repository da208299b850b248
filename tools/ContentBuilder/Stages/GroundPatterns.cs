using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Patterns of floors, in ground coordinates.</summary>
public static class GroundPatterns
{
    /// <summary>Nearness to a segment on the ground: soft shadows and lines of floors.</summary>
    public static float ToLine(float x, float z, float ax, float az, float bx, float bz)
    {
        float dx = bx - ax;
        float dz = bz - az;
        float t = Math.Clamp(((x - ax) * dx + (z - az) * dz) / (dx * dx + dz * dz), 0, 1);
        return new Vector2(x - ax - dx * t, z - az - dz * t).Length();
    }

    /// <summary>Cells as in cracked ground: distance to the nearest border and a number for the cell.</summary>
    public static (float Edge, float Id) Cracks(float x, float y)
    {
        int ix = (int)Floor(x), iy = (int)Floor(y);
        float a = 9, b = 9, id = 0;
        Vector2 pa = default, pb = default, q = new(x, y);
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
            {
                var p = new Vector2(ix + i + .15f + .7f * Hash(ix + i, iy + j), iy + j + .15f + .7f * Hash(ix + i + 91, iy + j + 37));
                float d = Vector2.Distance(p, q);
                if (d < a)
                {
                    (b, pb) = (a, pa);
                    (a, pa, id) = (d, p, Hash(ix + i + 7, iy + j + 13));
                }
                else if (d < b) (b, pb) = (d, p);
            }
        return (Vector2.Dot((pa + pb) / 2 - q, Vector2.Normalize(pb - pa)), id);
    }

    /// <summary>A honeycomb: distance to the nearest border and a number for the cell.</summary>
    public static (float Edge, float Id) Honeycomb(float x, float y)
    {
        const float r = 1.7320508f;
        static float Wrap(float a, float m) => a - Floor(a / m) * m;
        Vector2 a = new(Wrap(x, 1) - .5f, Wrap(y, r) - r / 2);
        Vector2 b = new(Wrap(x - .5f, 1) - .5f, Wrap(y - r / 2, r) - r / 2);
        Vector2 g = a.LengthSquared() < b.LengthSquared() ? a : b;
        Vector2 c = new Vector2(x, y) - g;
        g = Vector2.Abs(g);
        return (.5f - Max(g.X * .5f + g.Y * r / 2, g.X), Hash((int)Round(c.X * 2) + 99, (int)Round(c.Y * 2) + 99));
    }
}

using System.Numerics;
using Yearlight.ContentBuilder.Figures;
using static System.MathF;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Things made of small triangles: cloth, hair, collars and cuffs, blades, cut-out plates.</summary>
public static class Solids
{
    /// <summary>Outlines across a strand of hair and across a blade; x runs to its side, y away from the head or the hand.</summary>
    private static readonly Vector2[] Strand = [new(1, 0), new(.55f, .75f), new(0, 1), new(-.55f, .75f), new(-1, 0), new(0, -.7f)];
    private static readonly Vector2[] Blade = [new(1, 0), new(-.35f, 1), new(-1, 0), new(-.35f, -1)];

    /// <summary>A net of points as a smooth surface: rows run along it, columns across. `loop` closes the columns to a tube.</summary>
    public static void Grid(Scene scene, Vector3[,] net, bool loop, int front, int back, float lift = 0)
    {
        int rows = net.GetLength(0), columns = net.GetLength(1);
        var corners = new Corner[rows, columns];
        for (int r = 0; r < rows; r++)
            for (int c = 0; c < columns; c++)
                corners[r, c] = scene.Corner(net[r, c], Normal(net, r, c, loop), new(c / (float)(loop ? columns : columns - 1),
                    r / (float)(rows - 1)));
        for (int r = 0; r + 1 < rows; r++)
            for (int c = 0; c + (loop ? 0 : 1) < columns; c++)
            {
                int next = (c + 1) % columns;
                scene.Add(corners[r, c], corners[r, next], corners[r + 1, c], front, back, lift);
                scene.Add(corners[r, next], corners[r + 1, next], corners[r + 1, c], front, back, lift);
            }
    }

    /// <summary>Fills a coarse net with a smooth one, `times` finer.</summary>
    public static Vector3[,] Refine(Vector3[,] net, int times)
    {
        int rows = (net.GetLength(0) - 1) * times + 1, columns = (net.GetLength(1) - 1) * times + 1;
        var tall = new Vector3[rows, net.GetLength(1)];
        var fine = new Vector3[rows, columns];
        var line = new Vector3[net.GetLength(0)];
        for (int c = 0; c < net.GetLength(1); c++)
        {
            for (int r = 0; r < line.Length; r++) line[r] = net[r, c];
            for (int r = 0; r < rows; r++) tall[r, c] = Curves.Through(line, r / (rows - 1f));
        }
        line = new Vector3[net.GetLength(1)];
        for (int r = 0; r < rows; r++)
        {
            for (int c = 0; c < line.Length; c++) line[c] = tall[r, c];
            for (int c = 0; c < columns; c++) fine[r, c] = Curves.Through(line, c / (columns - 1f));
        }
        return fine;
    }

    /// <summary>
    /// A tapered lock along a curve; its flat side faces away from `core`. With an `edge` surface it has hard facets, like a blade.
    /// </summary>
    public static void Lock(
        Scene scene, ReadOnlySpan<Vector3> path, ReadOnlySpan<float> widths, float thickness, Vector3 core, int surface,
            int rows = 14, int edge = -1)
    {
        var outline = edge >= 0 ? Blade : Strand;
        var net = new Vector3[rows + 1, outline.Length];
        for (int r = 0; r <= rows; r++)
        {
            float t = r / (float)rows;
            var at = Curves.Through(path, t);
            var along = Vector3.Normalize(Curves.Through(path, t + .04f) - Curves.Through(path, t - .04f));
            var outward = at - core;
            outward -= along * Vector3.Dot(outward, along);
            outward = outward.LengthSquared() < 1e-8f ? Vector3.UnitZ : Vector3.Normalize(outward);
            var side = Vector3.Cross(outward, along);
            float width = Curves.Ramp(widths, t);
            for (int i = 0; i < outline.Length; i++)
                net[r, i] = at + side * (outline[i].X * width) + outward * (outline[i].Y * width * thickness);
        }
        if (edge < 0) Grid(scene, net, true, surface, surface);
        else Facets(scene, net, surface, edge);
    }

    /// <summary>An open tube between rings around an axis: collar, cuff, belt, hem. Angles in degrees, 0 is the front.</summary>
    public static void Ring(
        Scene scene, Frame frame, Vector3 from, Vector3 to, float[] radii, float squash, float start, float sweep, int outside,
            int inside)
    {
        const int rows = 6, columns = 28;
        var net = new Vector3[rows + 1, columns + 1];
        var axis = Vector3.Normalize(to - from);
        var x = Abs(axis.X) > .9f ? Vector3.UnitY : Vector3.UnitX;
        x = Vector3.Normalize(x - axis * Vector3.Dot(axis, x));
        var z = Vector3.Cross(x, axis);
        for (int r = 0; r <= rows; r++)
            for (int c = 0; c <= columns; c++)
            {
                float t = r / (float)rows, angle = (start + sweep * c / columns) * PI / 180, radius = Curves.Ramp(radii, t);
                net[r, c] = frame.At(Vector3.Lerp(from, to, t) + x * (Cos(angle) * radius * squash) + z * (Sin(angle) * radius));
            }
        bool mirrored = Vector3.Dot(Vector3.Cross(frame.X, frame.Y), frame.Z) < 0;
        Grid(scene, net, false, mirrored ? outside : inside, mirrored ? inside : outside);
    }

    /// <summary>A flat cut-out with a bevelled rim: outline points in the plane (u, v) around `at`.</summary>
    public static void Plate(
        Scene scene, Frame frame, Vector3 at, Vector3 u, Vector3 v, ReadOnlySpan<Vector2> outline, float thickness, float bevel,
            int surface)
    {
        var up = Vector3.Cross(u, v);
        int n = outline.Length;
        Vector2 middle = default;
        float turn = 0;
        for (int i = 0; i < n; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % n];
            middle += a / n;
            turn += a.X * b.Y - a.Y * b.X;
        }
        if (turn < 0) bevel = -bevel;
        Vector3 Point(Vector2 p, float height) => frame.At(at + u * p.X + v * p.Y + up * height);
        for (int s = -1; s <= 1; s += 2)
        {
            var normal = frame.Direction(up) * s;
            for (int i = 0; i < n; i++)
            {
                int next = (i + 1) % n;
                var (innerA, innerB) = (Point(Inset(outline, i, bevel), s * thickness), Point(Inset(outline, next, bevel), s * thickness));
                var (outerA, outerB) = (Point(outline[i], 0), Point(outline[next], 0));
                Flat(scene, Point(middle, s * thickness), innerA, innerB, surface, normal);
                var slant = Vector3.Cross(outerB - outerA, innerA - outerA);
                if (slant.LengthSquared() < 1e-14f) slant = normal;
                if (Vector3.Dot(slant, normal) < 0) slant = -slant;
                Flat(scene, outerA, outerB, innerB, surface, slant);
                Flat(scene, outerA, innerB, innerA, surface, slant);
            }
        }
    }

    private static Vector3 Normal(Vector3[,] net, int r, int c, bool loop)
    {
        int rows = net.GetLength(0), columns = net.GetLength(1);
        int before = loop ? (c + columns - 1) % columns : Math.Max(0, c - 1), after = loop ? (c + 1) % columns
            : Math.Min(columns - 1, c + 1);
        var across = net[r, after] - net[r, before];
        if (across.LengthSquared() < 1e-10f)
        {
            int beside = r > 0 ? r - 1 : r + 1;
            across = net[beside, after] - net[beside, before];
        }
        var normal = Vector3.Cross(across, net[Math.Min(rows - 1, r + 1), c] - net[Math.Max(0, r - 1), c]);
        return normal.LengthSquared() < 1e-16f ? Vector3.UnitZ : Vector3.Normalize(normal);
    }

    private static void Facets(Scene scene, Vector3[,] net, int surface, int edge)
    {
        int rows = net.GetLength(0), sides = net.GetLength(1);
        for (int i = 0; i < sides; i++)
        {
            var facet = new Vector3[rows, 2];
            for (int r = 0; r < rows; r++) (facet[r, 0], facet[r, 1]) = (net[r, i], net[r, (i + 1) % sides]);
            int side = i is 0 or 3 ? edge : surface;
            Grid(scene, facet, false, side, side);
        }
    }

    /// <summary>The i-th corner, moved inwards by `by`.</summary>
    private static Vector2 Inset(ReadOnlySpan<Vector2> outline, int i, float by)
    {
        var corner = outline[i];
        var into = Way(outline[(i + outline.Length - 1) % outline.Length], corner);
        var from = Way(corner, outline[(i + 1) % outline.Length]);
        var inward = new Vector2(-into.Y - from.Y, into.X + from.X);
        float length = inward.Length();
        if (length < .05f) return corner + (into - from) * .5f * -by;
        inward /= length;
        return corner + inward * by * Min(2.5f, 1 / Max(.2f, Vector2.Dot(inward, new(-into.Y, into.X))));
    }

    private static Vector2 Way(Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        return float.IsNaN(way.X) ? Vector2.UnitX : way;
    }

    private static void Flat(Scene scene, Vector3 a, Vector3 b, Vector3 c, int surface, Vector3 normal)
    {
        normal = Vector3.Normalize(normal);
        if (normal.Z < 0) return;
        scene.Add(scene.Corner(a, normal, default), scene.Corner(b, normal, default), scene.Corner(c, normal, default), surface, surface);
    }
}

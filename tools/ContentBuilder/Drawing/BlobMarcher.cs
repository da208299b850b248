using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Eight = System.Runtime.Intrinsics.Vector256<float>;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Draws flesh and stuffed cloth: rays walk towards a field of distances, eight neighbouring samples at a time, in tiles that
/// know only the blobs near them.
/// </summary>
public static class BlobMarcher
{
    /// <summary>Sides of a region and of the tiles in it, in samples.</summary>
    private const int Region = 64, Tile = 8;

    /// <summary>Every so many rows of a tile, rays are sent in any case.</summary>
    private const int Stride = 4;

    /// <param name="all">As <see cref="Place"/> makes them.</param>
    public static void Draw(DepthCanvas canvas, Blob[] all)
    {
        var (region, tile) = (new Blob[all.Length], new Blob[all.Length]);
        Span<Shape> shapes = stackalloc Shape[all.Length], outlines = stackalloc Shape[all.Length];
        for (int top = 0; top < canvas.View.Height; top += Region)
            for (int left = 0; left < canvas.View.Width; left += Region)
            {
                var regional = Near(all, canvas.View, left, top, Region, region);
                if (regional.Length == 0) continue;
                for (int y = top; y < Math.Min(canvas.View.Height, top + Region); y += Tile)
                    for (int x = left; x < Math.Min(canvas.View.Width, left + Region); x += Tile)
                    {
                        var near = Near(regional, canvas.View, x, y, Tile, tile);
                        if (near.Length == 0) continue;
                        for (int i = 0; i < near.Length; i++) shapes[i] = new(near[i]);
                        float squash = Flatten(near, outlines);
                        DrawTile(canvas, near, shapes[..near.Length], outlines[..near.Length], squash, x, y);
                    }
            }
    }

    /// <summary>Moves the blobs to where perspective shows them, and finds how far they can melt.</summary>
    public static Blob[] Place(IEnumerable<Blob> blobs, CameraView view)
    {
        var placed = blobs.OrderBy(b => b.Group).ToArray();
        var reaches = new Dictionary<int, float>();
        foreach (var b in placed) reaches[b.Group] = MathF.Max(b.Blend, reaches.GetValueOrDefault(b.Group));
        foreach (ref var b in placed.AsSpan())
        {
            b.A = view.Warp(b.A, out float scaleA);
            b.B = view.Warp(b.B, out float scaleB);
            b.RadiusA *= scaleA;
            b.RadiusB *= scaleB;
            b.Bulge *= (scaleA + scaleB) / 2;
            b.Reach = reaches[b.Group];
        }
        return placed;
    }

    /// <summary>How many samples from a blob a tile can end that knows it.</summary>
    public static float Reach(in Blob blob, CameraView view) => (blob.Radius + blob.Reach) * view.PixelsPerMetre + Tile * 1.25f;

    /// <summary>Picks the blobs that can be seen in a square.</summary>
    private static Span<Blob> Near(ReadOnlySpan<Blob> blobs, CameraView view, int x, int y, int size, Blob[] near)
    {
        float halfDiagonal = size * .5f / view.PixelsPerMetre * 1.4143f;
        var middle = new Vector2(x + size * .5f - view.Foot.X, view.Foot.Y - y - size * .5f) / view.PixelsPerMetre;
        int count = 0;
        foreach (ref readonly var b in blobs)
        {
            var from = new Vector2(b.A.X, b.A.Y);
            var along = new Vector2(b.B.X, b.B.Y) - from;
            float t = Math.Clamp(Vector2.Dot(middle - from, along) / MathF.Max(along.LengthSquared(), 1e-9f), 0, 1);
            if (Vector2.Distance(middle, from + along * t) <= b.Radius + halfDiagonal + b.Reach) near[count++] = b;
        }
        return near.AsSpan(0, count);
    }

    /// <summary>
    /// The blobs pressed flat onto the picture, a little too large: a ray that passes these by meets nothing on its whole way.
    /// </summary>
    /// <returns>How many times smaller than they are squashed blobs make distances look.</returns>
    private static float Flatten(ReadOnlySpan<Blob> blobs, Span<Shape> outlines)
    {
        float squash = 1;
        foreach (ref readonly var b in blobs)
            squash = MathF.Max(squash, MathF.Max(b.Squash * MathF.Max(1, b.Flat.Length()), 1 / (b.Squash * b.Squash)));
        for (int i = 0; i < blobs.Length; i++)
        {
            var flat = blobs[i];
            flat.A.Z = flat.B.Z = flat.Bulge = 0;
            flat.RadiusA = flat.RadiusB = blobs[i].Radius / MathF.Min(1, flat.Squash * flat.Squash);
            flat.Squash = 1;
            flat.Blend *= squash;
            outlines[i] = new(flat);
        }
        return squash;
    }

    /// <summary>Distance to one blob.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Eight Distance(in Shape b, Eight x, Eight y, Eight z)
    {
        Eight px = x - Vector256.Create(b.From.X), py = y - Vector256.Create(b.From.Y), pz = z - Vector256.Create(b.From.Z);
        Eight ax = Vector256.Create(b.Along.X), ay = Vector256.Create(b.Along.Y), az = Vector256.Create(b.Along.Z);
        Eight t = (px * ax + py * ay + pz * az) * b.PerLength;
        t = Vector256.MinNative(Vector256.MaxNative(t, Eight.Zero), Eight.One);
        px -= ax * t;
        py -= ay * t;
        pz -= az * t;
        Eight radius = Vector256.Create(b.Radius) + t * t * (Vector256.Create(3f) - t - t) * b.Growth;
        if (b.Bulge != 0)
        {
            Eight middle = t * (Eight.One - t) * 4;
            radius += middle * middle * b.Bulge;
        }
        Eight square = px * px + py * py + pz * pz;
        if (b.Squash == 0) return Vector256.Sqrt(square) - radius;
        Eight flat = px * b.Flat.X + py * b.Flat.Y + pz * b.Flat.Z;
        flat *= flat;
        Eight squashed = Vector256.Sqrt(square + flat * b.Squash);
        return (squashed - radius) * squashed / Vector256.Sqrt(Vector256.MaxNative(square + flat * b.Slope, Vector256.Create(1e-9f)));
    }

    /// <summary>Distance to all: blobs of one group melt into each other, groups meet in hard seams.</summary>
    private static Eight Field(ReadOnlySpan<Shape> shapes, Eight x, Eight y, Eight z)
    {
        Eight nearest = Vector256.Create(9f), group = nearest;
        int current = -1;
        foreach (ref readonly var b in shapes)
        {
            var distance = Distance(b, x, y, z);
            if (b.Group != current)
            {
                nearest = Vector256.MinNative(nearest, group);
                (group, current) = (distance, b.Group);
                continue;
            }
            Eight melt = Vector256.MaxNative(Vector256.Create(b.Blend) - Vector256.Abs(group - distance), Eight.Zero);
            group = Vector256.MinNative(group, distance) - melt * melt * b.Melting;
        }
        return Vector256.MinNative(nearest, group);
    }

    private static void DrawTile(
        DepthCanvas canvas, ReadOnlySpan<Blob> blobs, ReadOnlySpan<Shape> shapes, ReadOnlySpan<Shape> outlines, float squash, int left, int up)
    {
        var view = canvas.View;
        float top = DepthCanvas.Empty, bottom = -DepthCanvas.Empty;
        foreach (ref readonly var b in blobs)
        {
            top = MathF.Max(top, MathF.Max(b.A.Z, b.B.Z) + b.Radius + b.Reach * .25f);
            bottom = MathF.Min(bottom, MathF.Min(b.A.Z, b.B.Z) - b.Radius * .2f);
        }
        int last = Math.Min(view.Height, up + Tile) - 1;
        Row above = Look(canvas, shapes, outlines, squash, top, bottom, left, up);
        Store(canvas, blobs, above, left, up);
        for (int from = up; from < last;)
        {
            int to = Math.Min(from + Stride, last);
            Row below = Look(canvas, shapes, outlines, squash, top, bottom, left, to);
            Store(canvas, blobs, below, left, to);
            // What lies between two rows of one even surface needs no rays of its own.
            bool even = above.IsLike(below, 1 / view.PixelsPerMetre);
            for (int y = from + 1; y < to; y++)
                Store(canvas, blobs, even ? Row.Between(above, below, (y - from) / (float)(to - from))
                    : Look(canvas, shapes, outlines, squash, top, bottom, left, y), left, y);
            (above, from) = (below, to);
        }
    }

    /// <summary>Sends rays through eight neighbouring samples.</summary>
    private static Row Look(
        DepthCanvas canvas, ReadOnlySpan<Shape> shapes, ReadOnlySpan<Shape> outlines, float squash, float top, float bottom, int left, int row)
    {
        var view = canvas.View;
        float pixel = 1 / view.PixelsPerMetre;
        Eight x = Vector256.Create((left + .5f - view.Foot.X) * pixel) + Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7) * pixel;
        Eight y = Vector256.Create((view.Foot.Y - row - .5f) * pixel);
        // What clothes cover need not be looked for below them.
        Eight floor = Vector256.MaxNative(Vector256.Create(bottom), Vector256.LoadUnsafe(ref canvas.Depth[canvas.Index(left, row)]));
        Eight passing = Vector256.LessThanOrEqual(Vector256.Create(top), floor);
        if (passing.ExtractMostSignificantBits() == 255) return default;
        passing |= Vector256.GreaterThan(Field(outlines, x, y, Eight.Zero), Vector256.Create(pixel * squash));
        if (passing.ExtractMostSignificantBits() == 255) return default;
        uint hits = March(shapes, x, y, passing, top, floor, pixel, out var depth);
        if (hits == 0) return default;
        // Four corners of a small tetrahedron give the slope of the field.
        Eight e = Vector256.Create(pixel * .75f);
        Eight f0 = Field(shapes, x + e, y - e, depth - e), f1 = Field(shapes, x - e, y - e, depth + e);
        Eight f2 = Field(shapes, x - e, y + e, depth - e), f3 = Field(shapes, x + e, y + e, depth + e);
        return new(hits, depth, f0 - f1 - f2 + f3, f2 + f3 - f0 - f1, f1 + f3 - f0 - f2, Nearest(shapes, x, y, depth));
    }

    /// <summary>Walks down from `top`; answers a bit for each ray that met something.</summary>
    /// <param name="passing">The rays that need not walk.</param>
    private static uint March(ReadOnlySpan<Shape> shapes, Eight x, Eight y, Eight passing, float top, Eight floor, float pixel,
        out Eight depth)
    {
        var close = Vector256.Create(pixel * .3f);
        depth = Vector256.Create(top);
        Eight hit = Eight.Zero;
        for (int step = 0; step < 48; step++)
        {
            Eight distance = Field(shapes, x, y, depth);
            hit = Vector256.LessThan(distance, close);
            Eight walking = Vector256.AndNot(Vector256.GreaterThan(depth, floor), hit | passing);
            if (walking == Eight.Zero) break;
            depth -= Vector256.ConditionalSelect(walking, Vector256.MaxNative(distance, close) * .95f, Eight.Zero);
        }
        return hit.ExtractMostSignificantBits();
    }

    private static void Store(DepthCanvas canvas, ReadOnlySpan<Blob> blobs, in Row row, int left, int y)
    {
        for (int i = 0; i < 8; i++)
        {
            if ((row.Hits >> i & 1) == 0 || left + i >= canvas.View.Width) continue;
            int at = canvas.Index(left + i, y);
            if (row.Depth[i] <= canvas.Depth[at]) continue;
            canvas.Depth[at] = row.Depth[i];
            canvas.Normal[at] = Vector3.Normalize(new(row.X[i], row.Y[i], row.Z[i]));
            canvas.Surface[at] = (ushort)blobs[(int)row.Owner[i]].Surface;
        }
    }

    private static Eight Nearest(ReadOnlySpan<Shape> shapes, Eight x, Eight y, Eight z)
    {
        Eight least = Vector256.Create(9f), owner = Eight.Zero;
        for (int i = 0; i < shapes.Length; i++)
        {
            Eight distance = Distance(shapes[i], x, y, z);
            Eight less = Vector256.LessThan(distance, least);
            least = Vector256.MinNative(least, distance);
            owner = Vector256.ConditionalSelect(less, Vector256.Create((float)i), owner);
        }
        return owner;
    }

    /// <summary>What eight neighbouring rays met: where, how it slants (X, Y, Z), and which blob it was.</summary>
    /// <param name="Hits">A bit for each ray that met anything.</param>
    private readonly record struct Row(uint Hits, Eight Depth, Eight X, Eight Y, Eight Z, Eight Owner)
    {
        /// <summary>Whether both rows lie wholly on the same surfaces, which hardly bend from one to the other.</summary>
        /// <param name="pixel">The slope is about three of them long.</param>
        public bool IsLike(in Row other, float pixel)
        {
            if ((Hits & other.Hits) != 255 || !Vector256.EqualsAll(Owner, other.Owner)) return false;
            Eight x = X - other.X, y = Y - other.Y, z = Z - other.Z;
            return Vector256.LessThanAll(x * x + y * y + z * z, Vector256.Create(pixel * pixel));
        }

        public static Row Between(in Row a, in Row b, float t) =>
            new(a.Hits, a.Depth + (b.Depth - a.Depth) * t, a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t, a.Z + (b.Z - a.Z) * t, a.Owner);
    }

    /// <summary>What the distance to a blob is worked out from.</summary>
    private readonly struct Shape(in Blob b)
    {
        public readonly Vector3 From = b.A, Along = b.B - b.A, Flat = b.Flat;
        public readonly float PerLength = 1 / MathF.Max((b.B - b.A).LengthSquared(), 1e-9f);
        public readonly float Radius = b.RadiusA, Growth = b.RadiusB - b.RadiusA, Bulge = b.Bulge;
        public readonly float Squash = b.Squash * b.Squash - 1, Slope = b.Squash * b.Squash * (b.Squash * b.Squash) - 1;
        public readonly float Blend = MathF.Max(b.Blend, 1e-5f), Melting = .25f / MathF.Max(b.Blend, 1e-5f);
        public readonly int Group = b.Group;
    }
}

using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.Intrinsics;
using SkiaSharp;
using Eight = System.Runtime.Intrinsics.Vector256<float>;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Depth, normal, surface and surface coordinates of every sample. Only the depth is cleared; the rest is valid where depth is set.
/// </summary>
public sealed class DepthCanvas : IDisposable
{
    public const float Empty = -1e9f;

    /// <summary>The middles of eight neighbouring samples.</summary>
    private static readonly Eight Middles = Vector256.Create(.5f, 1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f, 7.5f);

    private readonly Memory _memory;
    private readonly int _left, _top, _width, _height;

    /// <param name="margin">How many samples are wanted around what is drawn.</param>
    public DepthCanvas(Scene scene, int margin)
    {
        (View, Surfaces) = (scene.View, scene.Surfaces);
        var area = scene.Area(margin);
        (_left, _top, _width, _height) = (area.Left, area.Top, area.Width, area.Height);
        int samples = _width * _height + 8;       // eight are read at once, also at the end
        _memory = Memory.Take(samples);
        Array.Fill(Depth, Empty, 0, samples);
        foreach (var triangle in scene.Triangles) Draw(triangle);
        BlobMarcher.Draw(this, scene.Blobs);
    }

    public CameraView View { get; }

    /// <summary>The samples of the view that there are; all others are empty.</summary>
    public SKRectI Area => SKRectI.Create(_left, _top, _width, _height);

    public float[] Depth => _memory.Depth;
    public Vector3[] Normal => _memory.Normal;

    /// <summary>The place on the surface: x across it, y along it, both from 0 to 1.</summary>
    public Vector2[] Across => _memory.Across;

    /// <summary>Index into <see cref="Surfaces"/>.</summary>
    public ushort[] Surface => _memory.Surface;

    /// <summary>Room for the drawing that <see cref="Ink"/> makes of the samples.</summary>
    public uint[] Colours => _memory.Colours;
    public ushort[] Lines => _memory.Lines;

    /// <summary>May be changed for others of the same figure in other colours.</summary>
    public List<Surface> Surfaces { get; set; }

    /// <summary>Where a sample of the <see cref="Area"/> lies in the lists above.</summary>
    public int Index(int x, int y) => (y - _top) * _width + x - _left;

    /// <summary>Whether a sample lies in the <see cref="Area"/>.</summary>
    public bool Holds(int x, int y) => (uint)(x - _left) < (uint)_width && (uint)(y - _top) < (uint)_height;

    /// <summary>The depth of any sample of the view, and beyond.</summary>
    public float DepthAt(int x, int y) => Holds(x, y) ? Depth[Index(x, y)] : Empty;

    /// <summary>The pixels that lie in the <see cref="Area"/> as a whole.</summary>
    /// <param name="samples">Samples per pixel and side.</param>
    public SKRectI Pixels(int samples) =>
        new((Area.Left + samples - 1) / samples, (Area.Top + samples - 1) / samples, Area.Right / samples, Area.Bottom / samples);

    public void Dispose() => _memory.GiveBack();

    private void Draw(in Triangle triangle)
    {
        var (a, b, c, front, back, lift) = triangle;
        Vector2 p = View.Pixel(a.Point), q = View.Pixel(b.Point), r = View.Pixel(c.Point);
        float area = (q.X - p.X) * (r.Y - p.Y) - (q.Y - p.Y) * (r.X - p.X);
        if (MathF.Abs(area) < 1e-4f) return;
        int left = Math.Max(Area.Left, (int)MathF.Min(p.X, MathF.Min(q.X, r.X)));
        int right = Math.Min(Area.Right - 1, (int)MathF.Max(p.X, MathF.Max(q.X, r.X)) + 1);
        int top = Math.Max(Area.Top, (int)MathF.Min(p.Y, MathF.Min(q.Y, r.Y)));
        int bottom = Math.Min(Area.Bottom - 1, (int)MathF.Max(p.Y, MathF.Max(q.Y, r.Y)) + 1);
        if (left > right || top > bottom) return;
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x += 8)
            {
                // Eight neighbours at once: how much of each corner there is in a sample; less than nothing is outside.
                Eight sx = Vector256.Create((float)x) + Middles;
                float sy = y + .5f;
                Eight u = ((Vector256.Create(q.X) - sx) * (r.Y - sy) - (Vector256.Create(r.X) - sx) * (q.Y - sy)) / area;
                Eight v = ((Vector256.Create(r.X) - sx) * (p.Y - sy) - (Vector256.Create(p.X) - sx) * (r.Y - sy)) / area;
                Eight w = Eight.One - u - v;
                Eight hidden = Vector256.LessThan(u, Eight.Zero) | Vector256.LessThan(v, Eight.Zero) | Vector256.LessThan(w, Eight.Zero);
                Eight facing = a.Normal.Z * u + b.Normal.Z * v + c.Normal.Z * w;
                Eight lifted = Vector256.GreaterThan(facing, Eight.Zero) & Vector256.Create(lift);
                Eight depth = a.Point.Z * u + b.Point.Z * v + c.Point.Z * w + lifted;
                int start = Index(x, y);
                hidden |= Vector256.LessThanOrEqual(depth, Vector256.LoadUnsafe(ref Depth[start]));
                uint shown = ~hidden.ExtractMostSignificantBits() & 255u >> Math.Max(0, 7 - right + x);
                for (; shown != 0; shown &= shown - 1)
                {
                    int i = BitOperations.TrailingZeroCount(shown), at = start + i;
                    float partA = u[i], partB = v[i], partC = w[i];
                    var normal = a.Normal * partA + b.Normal * partB + c.Normal * partC;
                    bool away = normal.Z < 0;
                    Depth[at] = depth[i];
                    Surface[at] = (ushort)(away ? back : front);
                    Normal[at] = Vector3.Normalize(away ? -normal : normal);
                    Across[at] = a.Across * partA + b.Across * partB + c.Across * partC;
                }
            }
    }

    /// <summary>Lent from canvas to canvas. There are few sizes, so that nearly every canvas finds one that fits.</summary>
    private sealed class Memory(int samples)
    {
        /// <summary>A few portraits need more samples than that; their memory is not worth keeping.</summary>
        private const int LargestKept = 1 << 23;

        private static readonly ConcurrentDictionary<int, ConcurrentBag<Memory>> Spare = [];

        public readonly float[] Depth = GC.AllocateUninitializedArray<float>(samples);
        public readonly Vector3[] Normal = GC.AllocateUninitializedArray<Vector3>(samples);
        public readonly Vector2[] Across = GC.AllocateUninitializedArray<Vector2>(samples);
        public readonly ushort[] Surface = GC.AllocateUninitializedArray<ushort>(samples);
        public readonly uint[] Colours = GC.AllocateUninitializedArray<uint>(samples);
        public readonly ushort[] Lines = GC.AllocateUninitializedArray<ushort>(samples);

        public static Memory Take(int samples)
        {
            if (samples > LargestKept) return new(samples);
            int size = (int)BitOperations.RoundUpToPowerOf2((uint)samples);
            for (int fitting = size; fitting <= LargestKept; fitting *= 2)
                if (SpareOf(fitting).TryTake(out var memory)) return memory;
            return new(size);
        }

        public void GiveBack()
        {
            if (Depth.Length <= LargestKept) SpareOf(Depth.Length).Add(this);
        }

        private static ConcurrentBag<Memory> SpareOf(int size) => Spare.GetOrAdd(size, _ => []);
    }
}

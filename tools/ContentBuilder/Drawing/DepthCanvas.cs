using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Depth, normal, surface and surface coordinates of every sample. Only the depth is cleared; the rest is valid where depth is set.
/// </summary>
public sealed class DepthCanvas : IDisposable
{
    public const float Empty = -1e9f;

    private static readonly ConcurrentBag<Memory> Spare = [];
    private readonly Memory _memory;

    public DepthCanvas(CameraView view)
    {
        (View, Width, Height) = (view, view.Width, view.Height);
        int samples = Width * Height;
        if (!Spare.TryTake(out var memory) || memory.Depth.Length < samples) memory = new Memory(samples);
        (_memory, Depth, Normal, Across, Surface) = (memory, memory.Depth, memory.Normal, memory.Across, memory.Surface);
        Array.Fill(Depth, Empty, 0, samples);
    }

    public CameraView View { get; }
    public int Width { get; }
    public int Height { get; }
    public float[] Depth { get; }
    public Vector3[] Normal { get; }

    /// <summary>The place on the surface: x across it, y along it, both from 0 to 1.</summary>
    public Vector2[] Across { get; }

    /// <summary>Index into <see cref="Surfaces"/>.</summary>
    public ushort[] Surface { get; }
    public List<Surface> Surfaces { get; } = [];

    /// <summary>Everything that was drawn lies in here.</summary>
    public SKRectI Drawn { get; private set; }

    /// <summary>Tells that something is drawn between these samples.</summary>
    public void Touch(int left, int top, int right, int bottom) => Drawn = Drawn.IsEmpty ? new(left, top, right, bottom)
        : new(Math.Min(Drawn.Left, left), Math.Min(Drawn.Top, top), Math.Max(Drawn.Right, right), Math.Max(Drawn.Bottom, bottom));

    public int Add(Surface surface)
    {
        Surfaces.Add(surface);
        return Surfaces.Count - 1;
    }

    /// <summary>
    /// A smooth-shaded triangle; `back` is the surface shown where it faces away. `lift` keeps cloth above the body it lies on.
    /// </summary>
    public void Triangle(in Corner a, in Corner b, in Corner c, int front, int back, float lift = 0)
    {
        Vector3 wa = View.Warp(a.Point, out _), wb = View.Warp(b.Point, out _), wc = View.Warp(c.Point, out _);
        Vector2 p = View.Pixel(wa), q = View.Pixel(wb), r = View.Pixel(wc);
        float area = (q.X - p.X) * (r.Y - p.Y) - (q.Y - p.Y) * (r.X - p.X);
        if (MathF.Abs(area) < 1e-4f) return;
        int left = Math.Max(0, (int)MathF.Min(p.X, MathF.Min(q.X, r.X)));
        int right = Math.Min(Width - 1, (int)MathF.Max(p.X, MathF.Max(q.X, r.X)) + 1);
        int top = Math.Max(0, (int)MathF.Min(p.Y, MathF.Min(q.Y, r.Y)));
        int bottom = Math.Min(Height - 1, (int)MathF.Max(p.Y, MathF.Max(q.Y, r.Y)) + 1);
        if (left > right || top > bottom) return;
        Touch(left, top, right + 1, bottom + 1);
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++)
            {
                float sx = x + .5f, sy = y + .5f;
                float u = ((q.X - sx) * (r.Y - sy) - (q.Y - sy) * (r.X - sx)) / area;
                float v = ((r.X - sx) * (p.Y - sy) - (r.Y - sy) * (p.X - sx)) / area;
                float w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0) continue;
                var normal = a.Normal * u + b.Normal * v + c.Normal * w;
                float depth = wa.Z * u + wb.Z * v + wc.Z * w + (normal.Z > 0 ? lift : 0);
                int at = y * Width + x;
                if (depth <= Depth[at]) continue;
                bool away = normal.Z < 0;
                Depth[at] = depth;
                Surface[at] = (ushort)(away ? back : front);
                Normal[at] = Vector3.Normalize(away ? -normal : normal);
                Across[at] = a.Across * u + b.Across * v + c.Across * w;
            }
    }

    public void Dispose() => Spare.Add(_memory);

    /// <summary>One corner of a triangle.</summary>
    public readonly record struct Corner(Vector3 Point, Vector3 Normal, Vector2 Across);

    private sealed class Memory(int samples)
    {
        public readonly float[] Depth = new float[samples];
        public readonly Vector3[] Normal = new Vector3[samples];
        public readonly Vector2[] Across = new Vector2[samples];
        public readonly ushort[] Surface = new ushort[samples];
    }
}

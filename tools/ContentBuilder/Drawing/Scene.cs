using System.Numerics;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Everything that one picture shows. It is collected before it is drawn, so that no canvas is larger than its figure.</summary>
public sealed class Scene(CameraView view)
{
    private readonly List<Triangle> _triangles = [];
    private Vector2 _low = new(float.MaxValue), _high = new(float.MinValue);

    public CameraView View => view;
    public List<Surface> Surfaces { get; } = [];
    public IReadOnlyList<Triangle> Triangles => _triangles;

    /// <summary>Flesh and stuffed cloth, as perspective shows it.</summary>
    public Blob[] Blobs { get; private set; } = [];

    public int Add(Surface surface)
    {
        Surfaces.Add(surface);
        return Surfaces.Count - 1;
    }

    /// <summary>A corner for triangles, at a point of the world.</summary>
    public Corner Corner(Vector3 point, Vector3 normal, Vector2 across)
    {
        var seen = view.Warp(point, out _);
        MakeRoom(seen, 0);
        return new(seen, normal, across);
    }

    /// <summary>
    /// A smooth-shaded triangle; `back` is the surface shown where it faces away. `lift` keeps cloth above the body it lies on.
    /// </summary>
    public void Add(in Corner a, in Corner b, in Corner c, int front, int back, float lift = 0) =>
        _triangles.Add(new(a, b, c, front, back, lift));

    /// <summary>All blobs at once: those of one group melt into each other.</summary>
    public void Add(IEnumerable<Blob> blobs)
    {
        Blobs = BlobMarcher.Place(blobs, view);
        foreach (ref readonly var blob in Blobs.AsSpan())
        {
            float reach = BlobMarcher.Reach(blob, view);
            MakeRoom(blob.A, reach);
            MakeRoom(blob.B, reach);
        }
    }

    /// <summary>The samples that can show anything.</summary>
    /// <param name="margin">How many more are wanted on each side.</param>
    public SKRectI Area(int margin)
    {
        int left = Math.Clamp((int)_low.X - margin, 0, view.Width), top = Math.Clamp((int)_low.Y - margin, 0, view.Height);
        int right = Math.Clamp((int)_high.X + 1 + margin, left, view.Width), bottom = Math.Clamp((int)_high.Y + 1 + margin, top, view.Height);
        return new(left, top, right, bottom);
    }

    private void MakeRoom(Vector3 seen, float samples)
    {
        var pixel = view.Pixel(seen);
        _low = Vector2.Min(_low, pixel - new Vector2(samples));
        _high = Vector2.Max(_high, pixel + new Vector2(samples));
    }
}

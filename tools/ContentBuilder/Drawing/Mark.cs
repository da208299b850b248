using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// A shape painted onto one ink group in the coordinates of a bone: a filled outline, or a stroke that swells and tapers.
/// </summary>
public sealed class Mark
{
    private readonly Vector2[] _points;
    private readonly float[] _widths;
    private readonly Vector2 _low;
    private readonly Vector2 _high;
    private readonly float _widest;

    /// <param name="widths">Of the stroke at its points; empty for a filled outline.</param>
    public Mark(Vector2[] points, float[] widths)
    {
        (_points, _widths) = (points, widths);
        (_low, _high) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        _widest = widths.Length > 0 ? widths.Max() : 0;
    }

    /// <summary>What it is painted with; null for ink and for shade.</summary>
    public Paint? Paint { get; init; }
    public bool Ink { get; init; }

    /// <summary>The paint that it covers; null for all.</summary>
    public Paint? On { get; init; }

    /// <summary>Added to the light that falls on the surface: -2 paints a shadow.</summary>
    public float Bias { get; init; }

    /// <summary>Shows only on close pictures.</summary>
    public bool IsFine { get; init; }

    public int Group { get; init; }
    public Bone Bone { get; init; }

    /// <summary>The limb it belongs to, 'R' or 'L', or a space.</summary>
    public char Side { get; init; } = ' ';
    public MarkPlane Plane { get; init; }

    /// <summary>Radius of the cylinder round which a front mark is wrapped; 0 lays it on flat.</summary>
    public float Wrap { get; init; }

    /// <summary>Painted on both sides of the middle.</summary>
    public bool Mirrored { get; init; }

    /// <summary>The expressions in which it shows; empty for all.</summary>
    public string[] Faces { get; init; } = [];

    /// <summary>Whether the mark covers a point in its bone's coordinates. Strokes are never thinner than `thinnest`.</summary>
    /// <param name="angle">The point's way round the bone, worked out at the first need and then kept for other marks.</param>
    public bool Covers(Vector3 local, ref float? angle, float thinnest)
    {
        if (Plane == MarkPlane.Band) return local.Y >= _points[0].X && local.Y <= _points[0].Y;
        if (Plane == MarkPlane.Slice) return local.X >= _points[0].X && local.X <= _points[0].Y && MathF.Abs(local.Y) < .09f;
        float grown = MathF.Max(_widest, thinnest);
        if (local.Y < _low.Y - grown || local.Y > _high.Y + grown) return false;
        float side = Mirrored ? MathF.Abs(local.Z) : local.Z;
        if (Plane switch { MarkPlane.Front => local.X < 0, MarkPlane.Back => local.X > 0, _ => side < 0 }) return false;
        float across = Plane == MarkPlane.Side ? local.X : side;
        if (Plane == MarkPlane.Front && Wrap > 0)
        {
            angle ??= MathF.Atan2(local.Z, local.X);
            across = Wrap * (Mirrored ? MathF.Abs(angle.Value) : angle.Value);
        }
        if (across < _low.X - grown || across > _high.X + grown) return false;
        var point = new Vector2(across, local.Y);
        return _widths.Length == 0 ? Inside(point) : OnStroke(point, thinnest, grown);
    }

    private bool Inside(Vector2 p)
    {
        bool inside = false;
        for (int i = 0, j = _points.Length - 1; i < _points.Length; j = i++)
        {
            Vector2 a = _points[i], b = _points[j];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    /// <param name="grown">No part of the stroke is wider.</param>
    private bool OnStroke(Vector2 p, float thinnest, float grown)
    {
        for (int i = 0; i + 1 < _points.Length; i++)
        {
            Vector2 from = _points[i], to = _points[i + 1], along = to - from;
            if (Vector2.DistanceSquared(p, Vector2.Clamp(p, Vector2.Min(from, to), Vector2.Max(from, to))) > grown * grown) continue;
            float t = Math.Clamp(Vector2.Dot(p - from, along) / MathF.Max(along.LengthSquared(), 1e-12f), 0, 1);
            float distance = Vector2.DistanceSquared(p, from + along * t);
            if (distance >= grown * grown) continue;
            float width = Curves.Ramp(_widths, (i + t) / (_points.Length - 1));
            if (width <= 0) continue;
            width = MathF.Max(width, thinnest);
            if (distance < width * width) return true;
        }
        return false;
    }
}

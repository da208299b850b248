using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Applies a fighter's marks to surface samples.</summary>
public sealed class Painter
{
    /// <summary>A picture is close if its strokes can be this thin, in metres.</summary>
    private const float Fine = .0008f;

    private readonly DepthCanvas _canvas;
    private readonly Frame[] _bones;
    private readonly Mark[][] _marks;       // by surface
    private readonly float _thinnest;

    public Painter(IEnumerable<Mark> marks, DepthCanvas canvas, Frame[] bones, string face, float thinnest)
    {
        (_canvas, _bones, _thinnest) = (canvas, bones, thinnest);
        var shown = marks.Where(m => (m.Faces.Length == 0 || m.Faces.Contains(face)) && (IsClose || !m.IsFine)).ToArray();
        _marks = [.. canvas.Surfaces.Select(s => shown.Where(m => m.Group == s.Group && (m.Side == ' ' || m.Side == s.Side)).ToArray())];
    }

    private bool IsClose => _thinnest < Fine;

    public Dab At(int x, int y)
    {
        int at = _canvas.Index(x, y), id = _canvas.Surface[at];
        var surface = _canvas.Surfaces[id];
        if (surface.Trim is { } trim && OnBorder(_canvas.Across[at], trim.Sides, trim.End)) return new(trim.Paint);
        var dab = new Dab(surface.Paint, IsClose && surface.IsLock && OnStrand(_canvas.Across[at], surface.Paint.Strands, id) ? -2 : 0);
        if (_marks[id].Length == 0) return dab;
        var world = _canvas.View.World(x, y, _canvas.Depth[at]);
        var bone = (Bone)(-1);
        Vector3 local = default;
        float? angle = null;
        foreach (var mark in _marks[id])
        {
            if (mark.On != null && !ReferenceEquals(mark.On, dab.Paint)) continue;
            if (mark.Bone != bone) (bone, local, angle) = (mark.Bone, _bones[(int)mark.Bone].Local(world), null);
            if (mark.Covers(local, ref angle, _thinnest)) dab = new(mark.Paint ?? dab.Paint, mark.Bias != 0 ? mark.Bias : dab.Bias,
                mark.Ink);
        }
        return dab;
    }

    /// <summary>Hairs run along the outer side of a lock. Each begins and ends elsewhere, and is thickest in its middle.</summary>
    private static bool OnStrand(Vector2 across, int strands, int lockNumber)
    {
        const float middle = 1 / 3f, breadth = .6f, thickness = .0115f;
        for (int i = 0; i < strands; i++)
        {
            float from = .06f + (i * 7 + lockNumber * 3) % 5 * .07f, to = .97f - (i * 3 + lockNumber * 5) % 4 * .09f;
            if (across.Y < from || across.Y > to) continue;
            float at = middle + ((i + .5f) / strands - .5f) * breadth + .025f * MathF.Sin(across.Y * 5 + i * 2 + lockNumber);
            if (MathF.Abs(across.X - at) < thickness * MathF.Sin(MathF.PI * (across.Y - from) / (to - from))) return true;
        }
        return false;
    }

    private static bool OnBorder(Vector2 across, float sides, float end) => across.X < sides || across.X > 1 - sides || across.Y > 1 - end;
}

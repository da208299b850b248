using System.Numerics;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Applies a fighter's marks to surface samples.</summary>
public sealed class Painter
{
    private readonly DepthCanvas _canvas;
    private readonly Frame[] _bones;
    private readonly Mark[][] _marks;       // by surface
    private readonly float _thinnest;

    public Painter(IEnumerable<Mark> marks, DepthCanvas canvas, Frame[] bones, string face, float thinnest)
    {
        (_canvas, _bones, _thinnest) = (canvas, bones, thinnest);
        var shown = marks.Where(m => m.Faces.Length == 0 || m.Faces.Contains(face)).ToArray();
        _marks = [.. canvas.Surfaces.Select(s => shown.Where(m => m.Group == s.Group && (m.Side == ' ' || m.Side == s.Side)).ToArray())];
    }

    public Dab At(int x, int y)
    {
        int at = y * _canvas.Width + x, id = _canvas.Surface[at];
        var surface = _canvas.Surfaces[id];
        if (surface.Trim is { } trim && OnBorder(_canvas.Across[at], trim.Sides, trim.End)) return new(trim.Paint);
        var dab = new Dab(surface.Paint);
        if (_marks[id].Length == 0) return dab;
        var world = _canvas.View.World(x, y, _canvas.Depth[at]);
        var bone = (Bone)(-1);
        Vector3 local = default;
        float? angle = null;
        foreach (var mark in _marks[id])
        {
            if (mark.Bone != bone) (bone, local, angle) = (mark.Bone, _bones[(int)mark.Bone].Local(world), null);
            if (mark.Covers(local, ref angle, _thinnest)) dab = new(mark.Paint ?? dab.Paint, mark.Bias != 0 ? mark.Bias : dab.Bias,
                mark.Ink);
        }
        return dab;
    }

    private static bool OnBorder(Vector2 across, float sides, float end) => across.X < sides || across.X > 1 - sides || across.Y > 1 - end;
}

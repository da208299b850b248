using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>Hangs every piece of a fighter on solved bones.</summary>
public sealed class Tailor
{
    /// <summary>Samples for each metre from which on a picture is close.</summary>
    private const float CloseUp = 1000;

    private readonly Fighter _fighter;
    private readonly Scene _scene;
    private readonly Pose _pose;
    private readonly List<Blob> _blobs = [];

    private Tailor(Fighter fighter, CameraView view, Pose pose) => (_fighter, _scene, _pose) = (fighter, new(view), pose);

    /// <param name="cloth">The nets of the fighter's cloth in this frame, by <see cref="Placement.Key"/>.</param>
    public static Scene Dress(Fighter fighter, CameraView view, Frame[] bones, Pose pose, Dictionary<string, Vector3[,]> cloth)
    {
        var tailor = new Tailor(fighter, view, pose);
        foreach (var piece in Placement.All(fighter.Pieces, bones)) piece.Line.Do(() => tailor.Add(piece, cloth));
        tailor._scene.Add(tailor._blobs);
        return tailor._scene;
    }

    /// <summary>Close pictures would show the corners of long curves.</summary>
    private int Fineness => _scene.View.PixelsPerMetre > CloseUp ? 3 : 1;

    /// <summary>Widths that swell and taper without corners at the given ones.</summary>
    private static float[] Swelling(ReadOnlySpan<float> widths, float size)
    {
        const int steps = 6;
        Vector3[] stops = [.. widths.ToArray().Select(width => new Vector3(width * size, 0, 0))];
        return stops.Length == 1 ? [stops[0].X]
            : [.. Enumerable.Range(0, (stops.Length - 1) * steps + 1).Select(i => MathF.Max(0, Curves.Through(stops, i / (float)steps / (stops.Length - 1)).X))];
    }

    private void Add(Placement piece, Dictionary<string, Vector3[,]> cloth)
    {
        switch (piece.Line.Kind)
        {
            case "blob": AddBlob(piece); break;
            case "hand": AddHand(piece); break;
            case "lock": AddLock(piece); break;
            case "plumes": AddPlumes(piece); break;
            case "ring": AddRing(piece); break;
            case "plate": AddPlate(piece); break;
            case "cloth": AddCloth(piece, cloth[piece.Key]); break;
            default: throw piece.Line.Error($"no kind of piece is called '{piece.Line.Kind}'");
        }
    }

    /// <summary>
    /// `blob paint bone x,y,z [[bone] x,y,z] r=from,to bulge= flat=x,y,z,by k=blend group=`: flesh and stuffed cloth; may span two bones.
    /// </summary>
    private void AddBlob(Placement piece)
    {
        var line = piece.Line;
        Frame from = piece.Frame(2), to = line.Words.Length > 5 ? piece.Frame(4) : from;
        var radii = line.Numbers("r");
        float[] flat = line.Has("flat") ? line.Numbers("flat") : [0, 0, 0, 1];
        string group = line.Text("group", line.Words[1]);
        _blobs.Add(new Blob
        {
            A = from.At(DataLine.ParsePoint(line.Words[3])),
            B = to.At(DataLine.ParsePoint(line.Words[^1])),
            RadiusA = radii[0] * from.Size,
            RadiusB = radii[^1] * to.Size,
            Bulge = line.Number("bulge") * from.Size,
            Flat = from.Direction(new(flat[0], flat[1], flat[2])),
            Squash = flat[3],
            Blend = line.Number("k", .04f) * from.Size,
            Group = _fighter.Group(group),
            Surface = Surface(piece, line.Words[1], group),
        });
    }

    /// <summary>`hand paint bone [thick=] [tips=paint]`: palm, four fingers and a thumb, curled by the pose.</summary>
    private void AddHand(Placement piece)
    {
        var line = piece.Line;
        string group = line.Text("group", line.Words[1]);
        var hand = new HandShape(piece.Frame(2), line.Number("thick", 1), _pose.Pair(Channel.Grip[piece.Side == 'R']),
            _fighter.Group(group));
        int palm = Surface(piece, line.Words[1], group);
        // Fingers melt a little into each other but keep their own ink.
        _blobs.AddRange(hand.Blobs(palm, finger => Surface(piece, line.Text("tips", line.Words[1]), $"{group}/finger{finger}")));
    }

    /// <summary>`lock paint bone x,y,z x,y,z ... w=widths thick= [edge=paint]`: a strand of hair or a blade.</summary>
    private void AddLock(Placement piece)
    {
        var line = piece.Line;
        var frame = piece.Frame(2);
        var path = line.Words.Skip(3).Select(word => frame.At(DataLine.ParsePoint(word))).ToArray();
        float[] widths = Swelling(line.Numbers("w"), frame.Size);
        string group = line.Text("group", line.Words[1]);
        int surface = Surface(piece, line.Words[1], group);
        int edge = line.Has("edge") ? Surface(piece, line.Text("edge"), group) : -1;
        if (edge < 0) _scene.Surfaces[surface] = _scene.Surfaces[surface] with { IsLock = true };
        var core = frame.At(line.Point("core", new(0, .1f, 0)));
        Solids.Lock(_scene, path, widths, line.Number("thick", .45f), core, surface, (int)line.Number("rows", 14) * Fineness, edge);
    }

    /// <summary>
    /// `plumes paint bone root root ... n= len=first,last w= dir=x,y,z to=x,y,z [up=x,y,z] [in=paint] [sway=] [core=x,y,z] [world=1]`:
    /// a row of feathers along a curve; also flames, with directions in world axes.
    /// </summary>
    private void AddPlumes(Placement piece)
    {
        var line = piece.Line;
        var frame = piece.Frame(2);
        var roots = line.Words.Skip(3).Select(word => frame.At(DataLine.ParsePoint(word))).ToArray();
        if (roots.Length == 1) roots = [roots[0], roots[0]];
        int count = (int)line.Number("n", 6);
        Vector3 first = line.Point("dir", -Vector3.UnitY), last = line.Point("to", first);
        Vector3 bow = frame.Direction(line.Point("up")), core = frame.At(line.Point("core"));
        var air = _pose.Vector(Channel.Wind) * line.Number("sway", .012f);
        for (int i = 0; i < count; i++)
        {
            float t = count > 1 ? i / (count - 1f) : 0;
            float length = Curves.Ramp(line.Numbers("len"), t) * frame.Size * (i % 2 == 0 ? 1 : .9f);
            float width = Curves.Ramp(line.Numbers("w"), t) * frame.Size;
            var way = Vector3.Lerp(first, last, t);
            way = Vector3.Normalize((line.Has("world") ? way : frame.Direction(way)) + air);
            var root = Curves.Through(roots, t);
            string paint = i % 2 == 1 ? line.Text("in", line.Words[1]) : line.Words[1];
            int surface = Surface(piece, paint, $"{line.Text("group", line.Words[1])}/{piece.Key}{i % 3}");
            Vector3[] path = [root, OnFloor(root + way * length * .5f + bow * length * .22f), OnFloor(root + way * length)];
            Solids.Lock(_scene, path, Swelling([.55f, 1, .95f, .7f, 0], width), line.Number("thick", .22f), core, surface,
                9 * Fineness);
        }
    }

    /// <summary>Feathers of somebody who lies are pressed flat.</summary>
    private static Vector3 OnFloor(Vector3 point) => point with { Y = MathF.Max(point.Y, .02f) };

    /// <summary>`ring paint bone from to r=radii flat= arc=start,sweep in=paint trim=`: collar, cuff, belt, hem.</summary>
    private void AddRing(Placement piece)
    {
        var line = piece.Line;
        var (outside, inside) = BothSides(piece, line.Text("group", line.Words[1] + line.Source));
        float[] arc = line.Has("arc") ? line.Numbers("arc") : [0, 360];
        Vector3 from = DataLine.ParsePoint(line.Words[3]), to = DataLine.ParsePoint(line.Words[4]);
        Solids.Ring(_scene, piece.Frame(2), from, to, line.Numbers("r"), line.Number("flat", 1), arc[0], arc[1], outside, inside);
    }

    /// <summary>`plate paint bone at=x,y,z u=x,y,z v=x,y,z thick= bevel= u,v u,v ...`: sole, buckle.</summary>
    private void AddPlate(Placement piece)
    {
        var line = piece.Line;
        var outline = line.Words.Skip(3).Select(DataLine.ParseFlatPoint).ToArray();
        int surface = Surface(piece, line.Words[1], line.Text("group", line.Words[1] + line.Source));
        Vector3 u = line.Point("u", Vector3.UnitX), v = line.Point("v", Vector3.UnitY);
        Solids.Plate(_scene, piece.Frame(2), line.Point("at"), u, v, outline, line.Number("thick", .01f), line.Number("bevel", .01f),
            surface);
    }

    /// <summary>The drawn side of a `cloth` line; see <see cref="Drapery"/>.</summary>
    private void AddCloth(Placement piece, Vector3[,] net)
    {
        var line = piece.Line;
        var (outside, inside) = BothSides(piece, line.Text("group", line.Words[1] + piece.Key));
        var away = piece.Frame(2).Direction(line.Point("out", -Vector3.UnitX));
        if (line.Has("w"))
        {
            _scene.Surfaces[outside] = _scene.Surfaces[outside] with { IsLock = true };
            var path = Enumerable.Range(0, net.GetLength(0)).Select(r => net[r, 0]).ToArray();
            Solids.Lock(_scene, path, Swelling(line.Numbers("w"), 1), line.Number("thick", .6f), path[0] - away, outside,
                path.Length * 2 * Fineness);
            return;
        }
        bool turned = Vector3.Dot(Vector3.Cross(net[0, net.GetLength(1) - 1] - net[0, 0], -Vector3.UnitY), away) < 0;
        // A small lift, different for each panel, keeps cloth above the body and panels apart.
        float lift = .03f + outside % 7 * .002f;
        Solids.Grid(_scene, Solids.Refine(net, 3), false, turned ? inside : outside, turned ? outside : inside, lift);
    }

    /// <summary>`in=paint` paints the inside, `trim=paint,sides,end` gives the outside a border.</summary>
    private (int Outside, int Inside) BothSides(Placement piece, string group)
    {
        var line = piece.Line;
        int outside = Surface(piece, line.Words[1], group), inside = line.Has("in") ? Surface(piece, line.Text("in"), group + "/in")
            : outside;
        if (line.Text("trim").Split(',') is [var paint, var sides, var end])
            _scene.Surfaces[outside] = _scene.Surfaces[outside] with { Trim = (_fighter.PaintOf(paint), DataLine.ParseNumber(sides),
                DataLine.ParseNumber(end)) };
        return (outside, inside);
    }

    private int Surface(Placement piece, string paint, string group) =>
        _scene.Add(new Surface(_fighter.PaintOf(paint), _fighter.Group(group), piece.Side));
}

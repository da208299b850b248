using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A fighter as its data file describes it: proportions, paints, body pieces hung on bones, painted marks.</summary>
public sealed class Fighter
{
    private readonly Dictionary<string, Paint> _paints = [];
    private readonly Dictionary<string, int> _groups = [];
    private readonly List<string> _newPaints = [];
    private readonly List<DataLine> _pieces = [];
    private readonly List<DataLine> _markLines = [];
    private readonly Dictionary<string, DataLine> _secondPaints = [];
    private readonly List<Mark> _marks = [];
    private readonly string _folder;
    private DataLine? _edge;
    private EyeShape _eyes = new();

    /// <param name="folder">The folder of all fighters.</param>
    /// <param name="second">Whether it wears its second colours.</param>
    public Fighter(string folder, string id, bool second = false)
    {
        (_folder, Id) = (folder, id);
        Read(id + "/figure");
        var paints = new Dictionary<string, Paint>(_paints);
        foreach (var (name, line) in _secondPaints)
            line.Do(() => paints[name] = _paints.ContainsKey(name) ? Paint.Read(line.Skip(1)) : throw NoPaint(name));
        if (second) _paints = paints;
        else Dyes.Assign(_paints, paints);
        foreach (var line in _markLines) line.Do(() => AddMarks(line));
    }

    public string Id { get; }
    public string Name { get; private set; } = "";
    public string People { get; private set; } = "";
    public Proportions Build { get; private set; } = new();
    public Heat Heat { get; private set; } = Heat.Ember;

    /// <summary>How far clothes and wings reach, compared with a common fighter.</summary>
    public float Spread { get; private set; } = 1;

    /// <summary>Above 1, drawings are held longer and shared more, for fighters whose sheets would grow too large.</summary>
    public float Thrift { get; private set; } = 1;

    public bool HasSecondColours => _secondPaints.Count > 0;

    /// <summary>The fighter whose figure this one wears in other clothes, if any.</summary>
    public string? MadeFrom { get; private set; }

    /// <summary>Paints that the borrowed figure does not have and that nothing new wears.</summary>
    public IEnumerable<string> IdlePaints => _newPaints.Where(paint => !_pieces.Concat(_markLines).Any(line => line.Names(paint)));

    /// <summary>All lines that this fighter is made of: the same text is drawn the same.</summary>
    public string Text { get; private set; } = "";

    internal IReadOnlyList<DataLine> Pieces => _pieces;

    public Paint PaintOf(string name) => _paints.TryGetValue(name, out var paint) ? paint : throw NoPaint(name);

    /// <summary>What it holds, one entry for each armed hand.</summary>
    public IReadOnlyList<Armament> Arms => field ??= Armament.Of(_pieces);

    public Painter Painter(DepthCanvas canvas, Frame[] bones, string face, float thinnest) => new(_marks, canvas, bones, face, thinnest);

    /// <summary>Hilt and tip of the line that leaves trails: `edge bone hilt tip`. Of two weapons (`edge hand …`) it is the right one's.</summary>
    public (Vector3 Hilt, Vector3 Tip) Blade(Frame[] bones) => Edge(bones, "R");

    /// <summary>The same of the left hand's weapon, if there is one.</summary>
    public (Vector3 Hilt, Vector3 Tip)? LeftBlade(Frame[] bones) => _edge != null && Limbs.IsPaired(_edge.Words[1]) ? Edge(bones, "L") : null;

    private (Vector3 Hilt, Vector3 Tip) Edge(Frame[] bones, string side)
    {
        if (_edge == null) throw new InvalidDataException($"{Id}: no 'edge' line says where its weapon cuts");
        string name = _edge.Words[1];
        var bone = bones[(int)Enum.Parse<Bone>(Limbs.IsPaired(name) ? name + side : name, true)];
        return (bone.At(DataLine.ParsePoint(_edge.Words[2])), bone.At(DataLine.ParsePoint(_edge.Words[3])));
    }

    /// <summary>From the middle of a forearm or shin to the far end of its hand or foot.</summary>
    public static (Vector3 From, Vector3 To) Limb(Frame[] bones, string end)
    {
        var last = (int)Enum.Parse<Bone>(end, true);
        Vector3 joint = bones[last].Place, before = bones[last - 1].Place;
        return (Vector3.Lerp(before, joint, .55f), joint + (joint - before) * .42f);
    }

    /// <summary>The colours of a smear: the limb's own paint.</summary>
    public Heat SmearHeat(string paint)
    {
        var found = _paints.GetValueOrDefault(paint) ?? _paints.GetValueOrDefault("skin");
        return found == null ? Heat : new(found.Ink, found.Shade, found.Light, found.Gloss);
    }

    /// <summary>The number of an ink group; pieces of one group melt together, ink is drawn between groups.</summary>
    internal int Group(string name)
    {
        lock (_groups)
        {
            if (!_groups.TryGetValue(name, out int group)) _groups[name] = group = _groups.Count;
            return group;
        }
    }

    private ArgumentException NoPaint(string name) => new($"no paint '{name}'; there are {string.Join(", ", _paints.Keys)}");

    private void Read(string file)
    {
        string path = Path.Combine(_folder, file + ".txt");
        if (!File.Exists(path)) throw new ArgumentException($"there is no {file}.txt");
        Text += File.ReadAllText(path);
        foreach (var line in DataLine.ReadFile(path)) line.Do(() => Read(line));
    }

    private void Read(DataLine line)
    {
        switch (line.Kind)
        {
            case "use": Use(line.Words[1]); break;
            case "name": (Name, People) = (line.Words[1], line.Words[2]); break;
            case "build": Build = Proportions.Read(line); break;
            case "spread": Spread = DataLine.ParseNumber(line.Words[1]); break;
            case "thrift": Thrift = DataLine.ParseNumber(line.Words[1]); break;
            case "heat": Heat = Heat.Of(line.Words[1], line.Words[2], line.Words[3], line.Words[4]); break;
            case "paint": AddPaint(line); break;
            case "variant": _secondPaints[line.Words[2]] = line; break;
            case "mark": _markLines.Add(line); break;
            case "edge": _edge = line; break;
            case "eyes": _eyes = EyeShape.Read(line); break;
            case "drop": Drop(line.Words[1..]); break;
            default: _pieces.Add(line); break;
        }
    }

    private void AddPaint(DataLine line)
    {
        string name = line.Words[1];
        if (MadeFrom != null && !_paints.ContainsKey(name)) _newPaints.Add(name);
        _paints[name] = Paint.Read(line);
    }

    /// <summary>`use shared/head` takes in a part, `use raskel/figure` a whole fighter, who may be made from another one in turn.</summary>
    private void Use(string file)
    {
        Read(file);
        if (file.EndsWith("/figure", StringComparison.Ordinal)) MadeFrom = file[..file.IndexOf('/')];
    }

    /// <summary>Takes pieces out of a borrowed fighter.</summary>
    private void Drop(string[] ids)
    {
        foreach (string id in ids)
            if (!_pieces.Concat(_markLines).Any(line => line.Text("id") == id)) throw new ArgumentException($"no piece has the id '{id}'");
        _pieces.RemoveAll(p => ids.Contains(p.Text("id", "-")));
        _markLines.RemoveAll(m => ids.Contains(m.Text("id", "-")));
    }

    /// <summary>
    /// `mark paint|ink|shade group bone front|back|side u,v u,v ... [line=widths] [both=1] [wrap=radius] [face=...] [on=paint]`,
    /// or `band|slice from,to`; with `part=eye|iris|brow` it follows the fighter's `eyes`, with `fine=1` it shows only on close pictures.
    /// </summary>
    private void AddMarks(DataLine line)
    {
        string paint = line.Words[1], bone = line.Words[3];
        var points = line.Words.Skip(5).Select(DataLine.ParseFlatPoint).ToArray();
        var widths = line.Numbers("line");
        if (line.Has("part")) (points, widths) = _eyes.Fit(line.Text("part"), points, widths);
        if (points.Length > 1 && !line.Has("sharp")) points = Curves.Smooth(points, closed: widths.Length == 0);
        foreach (var one in Limbs.IsPaired(bone) ? new[] { bone + "R", bone + "L" } : [bone])
            _marks.Add(new Mark(points, widths)
            {
                Paint = paint is "ink" or "shade" ? null : PaintOf(paint),
                Ink = paint == "ink",
                On = line.Has("on") ? PaintOf(line.Text("on")) : null,
                Bias = paint == "shade" ? -2 : 0,
                IsFine = line.Has("fine"),
                Group = Group(line.Words[2]),
                Bone = Enum.Parse<Bone>(one, true),
                Side = Limbs.IsPaired(one[..^1]) ? one[^1] : ' ',
                Plane = Enum.Parse<MarkPlane>(line.Words[4], true),
                Wrap = line.Number("wrap"),
                Mirrored = line.Has("both"),
                Faces = line.Has("face") ? line.Text("face").Split(',') : [],
            });
    }
}

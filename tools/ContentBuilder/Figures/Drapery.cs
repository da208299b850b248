using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>Lets a fighter's cloth and long hair follow its body; frames must come in order.</summary>
public sealed class Drapery(Fighter fighter)
{
    /// <summary>Sixtieths of a second that pass for the cloth in one frame: twice the real time, which keeps it lively.</summary>
    private const int StepsPerFrame = 4;

    private readonly Dictionary<string, ClothNet> _nets = [];

    /// <summary>The points of every net in the next frame, by <see cref="Placement.Key"/>.</summary>
    public Dictionary<string, Vector3[,]> Follow(Frame[] bones, Pose pose)
    {
        var body = Body(bones);
        var points = new Dictionary<string, Vector3[,]>();
        foreach (var piece in Placement.All(fighter.Pieces, bones))
            if (piece.Line.Kind == "cloth") piece.Line.Do(() => points[piece.Key] = Follow(piece, body, pose.Vector(Channel.Wind)));
        return points;
    }

    /// <summary>
    /// `cloth paint bone a b len= rows= cols= flare= hem= out=x,y,z in=paint trim= drag= stiff=`: a panel that hangs from a to b;
    /// with `w=widths` a strand of hair that hangs from a.
    /// </summary>
    private Vector3[,] Follow(Placement piece, Capsule[] body, Vector3 wind)
    {
        var line = piece.Line;
        var frame = piece.Frame(2);
        var from = frame.At(DataLine.ParsePoint(line.Words[3]));
        var to = line.Words.Length > 4 ? frame.At(DataLine.ParsePoint(line.Words[4])) : from;
        var seam = new Vector3[line.Has("w") ? 1 : (int)line.Number("cols", 4)];
        for (int i = 0; i < seam.Length; i++) seam[i] = Vector3.Lerp(from, to, seam.Length > 1 ? i / (seam.Length - 1f) : 0);
        var outward = frame.Direction(line.Point("out", -Vector3.UnitX));
        if (_nets.TryGetValue(piece.Key, out var net)) net.Follow(seam, outward, wind, body, StepsPerFrame);
        else _nets[piece.Key] = net = new ClothNet(Cut(line), seam, outward, wind, body);
        return net.Points;
    }

    private static ClothCut Cut(DataLine line) => new(
        line.Number("len"), (int)line.Number("rows", 9), line.Number("flare", 1), line.Numbers("hem"), line.Number("drag", 3),
            line.Number("stiff", .2f));

    private Capsule[] Body(Frame[] bones)
    {
        Capsule Part(Bone from, Bone to, float radius) => new(bones[(int)from].Place, bones[(int)to].Place, radius * fighter.Build.Girth);
        return
        [
            Part(Bone.ThighR, Bone.ThighL, .130f), Part(Bone.Hips, Bone.Waist, .135f), Part(Bone.Waist, Bone.Neck, .13f),
            Part(Bone.ThighR, Bone.ShinR, .122f), Part(Bone.ThighL, Bone.ShinL, .122f),
            Part(Bone.ShinR, Bone.FootR, .10f), Part(Bone.ShinL, Bone.FootL, .10f),
            Part(Bone.ArmR, Bone.ForeR, .06f), Part(Bone.ArmL, Bone.ForeL, .06f),
        ];
    }
}

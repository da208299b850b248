using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>The solid things in one hand: how far they reach, and where they could touch the floor.</summary>
public sealed class Armament(bool right, IEnumerable<DataLine> pieces)
{
    private readonly (Vector3 At, float Round)[] _points = [.. pieces.SelectMany(Points)];

    public bool IsRight => right;

    public Bone Hand => right ? Bone.HandR : Bone.HandL;

    /// <summary>What hands hold. Cloth and feathers bend, and hands themselves are placed by the pose.</summary>
    public static IReadOnlyList<Armament> Of(IReadOnlyList<DataLine> pieces) =>
        [.. new[] { true, false }.Select(right => new Armament(right, pieces.Where(piece => IsIn(piece, right)))).Where(a => a._points.Length > 0)];

    public IEnumerable<Vector3> Places(Frame hand) => _points.Select(point => hand.At(point.At));

    /// <summary>The lowest place in the world, and how high it is.</summary>
    public (Vector3 Point, float Height) Lowest(Frame hand)
    {
        (Vector3, float) lowest = (default, float.MaxValue);
        foreach (var (at, round) in _points)
        {
            var point = hand.At(at);
            if (point.Y - round * hand.Size < lowest.Item2) lowest = (point, point.Y - round * hand.Size);
        }
        return lowest;
    }

    private static bool IsIn(DataLine piece, bool right) =>
        piece.Kind is "blob" or "lock" or "ring" && piece.Words[2] is var bone && (bone == "hand" || bone == (right ? "handR" : "handL"));

    private static IEnumerable<(Vector3, float)> Points(DataLine piece)
    {
        float round = piece.Numbers(piece.Kind == "lock" ? "w" : "r").Max();
        return piece.Words.Skip(3).Where(word => word.Contains(',')).Select(word => (DataLine.ParsePoint(word), round));
    }
}

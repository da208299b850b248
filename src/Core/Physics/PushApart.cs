using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

/// <summary>Moves two overlapping bodies apart, along X only.</summary>
internal static class PushApart
{
    /// <summary>What stays between them: 0.01.</summary>
    private static Fix64 Gap => Fix64.FromRaw(42949672);

    /// <summary>On equal places the body that found the pair counts as the right one.</summary>
    public static void Separate(VUVObject finder, VUVObject found, WallList wall)
    {
        (VUVObject left, VUVObject right) = finder.tr.LastPos.X < found.tr.LastPos.X ? (finder, found) : (found, finder);
        int leftRank = wall.RankOf(left), rightRank = wall.RankOf(right);
        if (leftRank >= 0 && rightRank >= 0)
        {
            PlaceAtWall(left, right, leftRank < rightRank);
            return;
        }

        Fix64 overlap = -(right.GetWorldBounds().X - left.GetWorldBounds().Right) + Gap;
        if (leftRank >= 0)
            Move(left, right, Fix64.One, Firmly(right, overlap));
        else if (rightRank >= 0)
            Move(left, right, Fix64.Zero, Firmly(left, overlap));
        else
            MoveByWeight(left, right, overlap);
    }

    /// <summary>Both stand at a wall: the lower one in rank is put beside the other, away from the wall.</summary>
    private static void PlaceAtWall(VUVObject left, VUVObject right, bool leftStays)
    {
        Fix64 widths = left.TouchSideTypeX == CommonConst.TouchBoundType.RIGHT ? -Fix64.Two : Fix64.Two;
        (VUVObject anchor, VUVObject moved) = leftStays ? (left, right) : (right, left);
        moved.SetPosX(anchor.tr.Pos.X + anchor.GetHalfSize().X * widths, true);
    }

    /// <summary>A much heavier body stands still; otherwise the lighter one moves more.</summary>
    private static void MoveByWeight(VUVObject left, VUVObject right, Fix64 overlap)
    {
        Fix64 difference = right.Weight - left.Weight;
        if (difference > Fix64.Fifty)
            Move(left, right, Fix64.Zero, Firmly(left, overlap));
        else if (difference < -Fix64.Fifty)
            Move(left, right, Fix64.One, Firmly(right, overlap));
        else
            Move(left, right, left.Weight / Fix64.Max(left.Weight + right.Weight, Fix64.Two), overlap);
    }

    /// <summary>Who gives way alone goes back at least as far as it came in this frame.</summary>
    private static Fix64 Firmly(VUVObject moved, Fix64 overlap) =>
        Fix64.Max(Fix64.Abs(moved.tr.Force.X), Fix64.Abs(overlap));

    private static void Move(VUVObject left, VUVObject right, Fix64 rightShare, Fix64 distance)
    {
        Fix64 toRight = distance * rightShare, toLeft = distance - toRight;
        if (toLeft > Fix64.Zero) left.tr.Pos = new Fix64Vector2(left.tr.Pos.X - toLeft, left.tr.Pos.Y);
        if (toRight > Fix64.Zero) right.tr.Pos = new Fix64Vector2(right.tr.Pos.X + toRight, right.tr.Pos.Y);
    }
}

namespace Yearlight.Battle.View.Cameras;

/// <summary>Of many fighters the camera follows the two that are furthest apart.</summary>
internal static class DynamicFocus
{
    /// <summary>The outermost two on the axis on which they spread wider; across wins a tie, and so does who comes first.</summary>
    public static (Transform A, Transform B) Choose(List<Transform> targets)
    {
        Transform left = targets[0], right = left, low = left, high = left;
        foreach (Transform target in targets)
        {
            Vector3 place = target.Position;
            if (place.X < left.Position.X) left = target;
            if (place.X > right.Position.X) right = target;
            if (place.Y < low.Position.Y) low = target;
            if (place.Y > high.Position.Y) high = target;
        }
        bool isWide = right.Position.X - left.Position.X >= high.Position.Y - low.Position.Y;
        return isWide ? (left, right) : (high, low);
    }
}

namespace Yearlight.Engine.Utils;

/// <summary>Angles for what is drawn.</summary>
public static class MathUtils
{
    /// <summary>Degrees of the way from the second point to the first, -180 to 180; 0 where they coincide.</summary>
    public static float rotationByTwoPoint(Vector3 from_, Vector3 to_)
    {
        float x = from_.X - to_.X, y = from_.Y - to_.Y;
        float length = MathF.Sqrt(x * x + y * y);
        if (length == 0) return 0;
        float angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(x / length, -1, 1)));
        return y < 0 ? -angle : angle;
    }
}

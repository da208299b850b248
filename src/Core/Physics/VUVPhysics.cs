using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

/// <summary>Whether bodies overlap and lines cross.</summary>
public static class VUVPhysics
{
    /// <summary>Shapes that only touch can lead the search in circles; real overlaps are found within a handful of steps.</summary>
    private const int MaxRefinements = 32;

    /// <summary>Whether the bounding boxes share a point: touching ones do.</summary>
    public static bool CheckBoundings(VUVObject a, VUVObject b) => a.GetWorldBounds().Overlaps(b.GetWorldBounds());

    /// <summary>
    /// Whether two convex outlines overlap (Gilbert, Johnson and Keerthi): they do when the origin lies within the
    /// differences of their points, which is looked for with triangles that draw ever closer around it.
    /// </summary>
    public static bool GJK(VUVObject a, VUVObject b)
    {
        Simplex simplex = default;
        Fix64Vector2 direction = a.GetPos() - b.GetPos();
        simplex.Add(Support(a, b, direction));
        direction = -direction;

        for (int i = 0; i < MaxRefinements; i++)
        {
            Fix64Vector2 point = Support(a, b, direction);
            simplex.Add(point);
            if (Fix64Vector2.Dot(point, direction) < Fix64.Zero) return false;
            if (ContainsOrigin(ref simplex, ref direction)) return true;
        }

        return false;
    }

    /// <summary>The outermost difference of the two outlines along a direction.</summary>
    public static Fix64Vector2 Support(VUVObject a, VUVObject b, Fix64Vector2 d) => a.Support(d) - b.Support(-d);

    /// <summary>Where two segments cross. Parallel ones never do.</summary>
    public static bool lineIntersection(Fix64Vector2 p0, Fix64Vector2 p1, Fix64Vector2 p2, Fix64Vector2 p3, out Fix64Vector2 point)
    {
        point = default;
        Fix64Vector2 s1 = p1 - p0, s2 = p3 - p2, s3 = p0 - p2;
        Fix64 denom = Cross(s1, s2);
        if (denom == Fix64.Zero) return false;

        bool positive = denom > Fix64.Zero;
        Fix64 sNumer = Cross(s1, s3), tNumer = Cross(s2, s3);
        if (IsOutside(sNumer, denom, positive) || IsOutside(tNumer, denom, positive)) return false;

        Fix64 t = tNumer / denom;
        point = new Fix64Vector2(p0.X + t * s1.X, p0.Y + t * s1.Y);
        return true;
    }

    /// <summary>Drops the corner that is of no use and turns the search towards the origin, or finds it inside.</summary>
    private static bool ContainsOrigin(ref Simplex s, ref Fix64Vector2 dir)
    {
        Fix64Vector2 a = s.Last, ao = -a, ab = s.B - a;
        if (s.Count < 3)
        {
            dir = CalcNomal(ab, ao, ab);
            return false;
        }

        Fix64Vector2 ac = s.C - a;
        Fix64Vector2 abPerp = CalcNomal(ac, ab, ab), acPerp = CalcNomal(ab, ac, ac);
        if (Fix64Vector2.Dot(abPerp, ao) > Fix64.Zero)
        {
            s.RemoveC();
            dir = abPerp;
            return false;
        }

        if (Fix64Vector2.Dot(acPerp, ao) <= Fix64.Zero) return true;

        s.RemoveB();
        dir = acPerp;
        return false;
    }

    /// <summary>The triple product (a x b) x c: perpendicular to c, on the side that a and b decide.</summary>
    public static Fix64Vector2 CalcNomal(Fix64Vector2 a, Fix64Vector2 b, Fix64Vector2 c)
    {
        Fix64 t = Cross(a, b);
        return new Fix64Vector2(-t * c.Y, t * c.X);
    }

    private static Fix64 Cross(Fix64Vector2 a, Fix64Vector2 b) => a.X * b.Y - b.X * a.Y;

    /// <summary>With a positive denominator both ends of a segment belong to it, with a negative one neither.</summary>
    private static bool IsOutside(Fix64 numerator, Fix64 denominator, bool positive) =>
        numerator < Fix64.Zero == positive || numerator > denominator == positive;

    /// <summary>Up to three points, the last one added first.</summary>
    private struct Simplex
    {
        public Fix64Vector2 Last;
        public Fix64Vector2 B;
        public Fix64Vector2 C;
        public int Count;

        public void Add(Fix64Vector2 point)
        {
            (Last, B, C) = (point, Last, B);
            Count++;
        }

        public void RemoveC() => Count--;

        public void RemoveB()
        {
            B = C;
            Count--;
        }
    }
}

using System.Numerics;
using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

public class OverlapTests : IDisposable
{
    private readonly FightWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Turned_boxes_overlap_exactly_when_no_side_separates_them()
    {
        FightWorld.TestBody a = _world.Add(default, new Vector2(2, 1)), b = _world.Add(default, new Vector2(1, 3));
        var random = new Random(1);
        int overlaps = 0;
        for (int i = 0; i < 20000; i++)
        {
            Place(a, random);
            Place(b, random);
            float depth = Depth(Corners(a), Corners(b));
            if (Math.Abs(depth) < 0.001f)
                continue;                                    // merely touching: either answer will do
            Assert.Equal(depth > 0, VUVPhysics.GJK(a, b));
            overlaps += depth > 0 ? 1 : 0;
        }

        Assert.InRange(overlaps, 2000, 18000);
    }

    [Theory]
    [InlineData(0), InlineData(30), InlineData(45), InlineData(90), InlineData(180), InlineData(360)]
    public void Touching_turned_boxes_get_an_answer(int degrees)
    {
        FightWorld.TestBody a = _world.Add(0), b = _world.Add(0);
        a.tr.Rotation = b.tr.Rotation = new Fix64(degrees);
        a.UpdateWorldBounds();
        b.UpdateWorldBounds();
        Assert.True(VUVPhysics.GJK(a, b));                   // one on the other

        for (int side = 0; side < 4; side++)
        {
            Fix64Vector2 edge = a.GetVertex()[side] - a.GetVertex()[(side + 1) % 4];
            foreach (int bit in new[] { -1, 0, 1 })
            {
                b.tr.Pos = edge + new Fix64Vector2(Fix64.FromRaw(bit), Fix64.FromRaw(-bit));
                VUVPhysics.GJK(a, b);                        // returning at all is the point
                VUVPhysics.GJK(b, a);
            }
        }
    }

    [Fact]
    public void Crossing_segments_meet_in_a_point_and_parallel_ones_never()
    {
        Assert.True(VUVPhysics.lineIntersection(new(0, 0), new(2, 2), new(0, 2), new(2, 0), out Fix64Vector2 point));
        Assert.Equal(new Fix64Vector2(1, 1), point);
        Assert.False(VUVPhysics.lineIntersection(new(0, 0), new(2, 2), new(0, 1), new(2, 3), out point));
        Assert.Equal(default, point);

        FightWorld.TestBody hit = _world.Add(0);
        _world.Add(0, 5);
        var struck = _world.Physics.RayCast2D(new Fix64Vector2(-3, 0), new Fix64Vector2(3, 0));
        Assert.True(struck.Count == 1 && struck.Contains(hit));
    }

    private static void Place(FightWorld.TestBody body, Random random)
    {
        body.tr.Pos = new Fix64Vector2((float)random.NextDouble() * 4, (float)random.NextDouble() * 4);
        body.tr.Rotation = new Fix64((float)random.NextDouble() * 360);
        body.UpdateWorldBounds();
    }

    private static Vector2[] Corners(FightWorld.TestBody body) =>
        [.. body.GetVertex().Select(corner => (corner + body.GetPos()).ToVector2())];

    /// <summary>How far the boxes reach into each other along the side that parts them best; negative when they are apart.</summary>
    private static float Depth(Vector2[] a, Vector2[] b)
    {
        float depth = float.MaxValue;
        foreach (Vector2[] box in new[] { a, b })
            for (int i = 0; i < 2; i++)
            {
                Vector2 axis = Vector2.Normalize(box[i + 1] - box[i]);
                float[] onA = [.. a.Select(p => Vector2.Dot(p, axis))], onB = [.. b.Select(p => Vector2.Dot(p, axis))];
                depth = Math.Min(depth, Math.Min(onA.Max() - onB.Min(), onB.Max() - onA.Min()));
            }

        return depth;
    }
}

namespace Yearlight.Core.Numerics;

public class VectorAndRandomTests
{
    [Fact]
    public void Angles_between_directions_keep_their_rough_approximation()
    {
        var right = new Fix64Vector2(1, 0);
        Assert.Equal(386547056624, Fix64Vector2.SignedAngle(right, new Fix64Vector2(0, 1)).RawValue);
        Assert.Equal(45.2377, (double)Fix64Vector2.SignedAngle(right, new Fix64Vector2(1, 1)), 4);
        Assert.Equal(Fix64.Zero, Fix64Vector2.SignedAngle(right, right));
        Assert.Equal(new Fix64(5), new Fix64Vector2(3, 4).Magnitude());

        Fix64Vector2 up = Fix64Vector2.Rotate(right, new Fix64(90));
        Assert.Equal(0, (double)up.X, 6);
        Assert.Equal(1, (double)up.Y, 6);
    }

    [Fact]
    public void Rectangles_that_touch_overlap()
    {
        var unit = new Fix64Rect(0, 0, 1, 1);
        Assert.True(unit.Overlaps(new Fix64Rect(1, 0, 1, 1)));
        Assert.False(unit.Overlaps(new Fix64Rect(Fix64.One + Fix64.FromRaw(1), Fix64.Zero, Fix64.One, Fix64.One)));
        Assert.Equal(Fix64.MaxValue, new Fix64Rect(Fix64.MaxValue, Fix64.Zero, Fix64.One, Fix64.One).Right);
    }

    [Theory]
    [InlineData(0, 13522223720), InlineData(1, 13415043970)]
    public void A_draw_depends_on_the_frame_alone(ulong frame, long expected)
    {
        Fix64Rand.RandSeed = frame;
        Assert.Equal(expected, Fix64Rand.Range(0, 10).RawValue);
        Assert.Equal(expected, Fix64Rand.Range(0, 10).RawValue);
        Assert.Equal(expected, Fix64Rand.Range(10, 0).RawValue);
        Assert.Equal(new Fix64(5), Fix64Rand.Range(5, 5));
        Assert.Equal(expected, new Fix64Rand().NextRange(Fix64.Zero, Fix64.Ten).RawValue);
    }
}

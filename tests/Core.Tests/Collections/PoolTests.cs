namespace Yearlight.Core.Collections;

public class PoolTests
{
    [Fact]
    public void A_record_put_back_is_reset_and_handed_out_again_until_the_fight_ends()
    {
        var pool = new SimpleObjectPool<Request>(2);
        Request a = pool.Get(), b = pool.Get(), c = pool.Get();
        pool.PutToPool([a, b, c]);
        Assert.Equal((1, 1, 0), (a.Resets, b.Resets, c.Resets));      // the third found no room
        Assert.Same(b, pool.Get());

        SimpleObjectPoolManager.ReleaseAll();
        Assert.Equal(0, pool.Count);
    }

    [Fact]
    public void A_record_put_back_twice_is_kept_once_and_equal_records_are_two()
    {
        var pool = new SimpleObjectPool<Request>(5);
        Request a = new(), b = new();
        pool.PutToPool(a);
        pool.PutToPool(a);
        Assert.Equal((1, 2), (pool.Count, a.Resets));
        pool.PutToPool(b);
        Assert.Equal(2, pool.Count);
    }

    /// <summary>A record, so equal to every other one with the same values.</summary>
    private sealed record Request : ISimplePoolObject
    {
        public int Resets { get; private set; }

        public void Reset() => Resets++;

        public bool Equals(Request? other) => other is not null;

        public override int GetHashCode() => 0;
    }
}

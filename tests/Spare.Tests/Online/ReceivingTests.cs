using Yearlight.Online.Sessions;
using Yearlight.Platform.Headless;
using Yearlight.Spare.Online.Lockstep;
using Yearlight.Spare.Online.Protocol;

namespace Yearlight.Spare.Online;

public sealed class ReceivingTests
{
    [Fact]
    public void A_buffer_comes_back_empty_and_one_of_a_foreign_size_never()
    {
        DynamicByteArrayPool pool = new([32, 16, 32], initialCount: 1);
        Assert.Equal([16, 16, 32, 32, 33], new[] { pool.Get().Length, pool.Get(-1).Length, pool.Get(17).Length, pool.Get(32).Length, pool.Get(33).Length });

        byte[] filled = pool.Get([9, 1, 2, 3], 1), large = pool.Get(33);
        Assert.Equal([1, 2, 3, 0], filled[..4]);
        pool.Return(filled);
        pool.Return(large);
        Assert.Same(filled, pool.Get(3));
        Assert.All(filled, static left => Assert.Equal(0, left));
        Assert.NotSame(large, pool.Get(33));
        Assert.Throws<ArgumentOutOfRangeException>(() => pool.Get([1], 1));
    }

    [Fact]
    public void Keys_in_quick_succession_are_held_together_and_letting_go_counts_at_once()
    {
        ManualTime time = new(default);
        HeldKeys keys = new(new OnlineClock(time));
        short After(int milliseconds, short pressed)
        {
            time.Now += TimeSpan.FromMilliseconds(milliseconds);
            keys.MergeOrUpdate(pressed);
            return keys.State.Mask;
        }
        Assert.Equal([1, 5, 2, 0, 4], new[] { After(100, 1), After(30, 4), After(80, 2), After(10, 0), After(10, 4) });
    }
}

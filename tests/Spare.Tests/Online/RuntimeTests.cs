using System.Collections;
using System.Collections.Concurrent;
using Yearlight.Platform.Headless;
using Yearlight.Spare.Online.Runtime;

namespace Yearlight.Spare.Online;

public sealed class RuntimeTests
{
    [Fact]
    public void A_routine_replaces_the_one_of_its_name_also_after_a_change_of_scene()
    {
        using HeadlessGame game = new();
        List<string> beats = [];
        IEnumerator Beat(string who)
        {
            while (true)
            {
                beats.Add(who);
                yield return null;
            }
        }

        CoroutineManager.Instance.StartManagedCoroutine("loop", Beat("first"));
        CoroutineManager.Instance.StartManagedCoroutine("loop", Beat("second"));
        game.Host.World.Clear(survivorsToo: false);
        game.RunFrames(2);
        CoroutineManager.Instance.StopManagedCoroutine("loop");
        game.RunFrames(2);
        Assert.Equal(["first", "second", "second", "second"], beats);
    }

    [Fact]
    public void A_bag_loses_all_that_is_equal()
    {
        ConcurrentBag<int> bag = [1, 2, 1];
        Assert.True(ConcurrentBagUtil.TryRemoveItem(bag, 1, out ConcurrentBag<int> rest));
        Assert.Equal([2], rest);
        Assert.False(ConcurrentBagUtil.TryRemoveItem(rest, 1, out ConcurrentBag<int> same));
        Assert.Same(rest, same);
    }
}

using System.Globalization;
using Yearlight.Core.Snapshots;

namespace Yearlight.Core.Physics;

public class DeterminismTests
{
    /// <summary>What every machine, build and language has to arrive at. It changes only when the rules of the fight do.</summary>
    private const ulong HashOfAllFrames = 11998814715830123377;

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_scripted_run_gives_the_same_states_everywhere(bool german)
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = german ? Languages.German : CultureInfo.InvariantCulture;
            using var run = new ScriptedRun();
            ulong all = 0;
            var seen = new HashSet<ulong>();
            for (int i = 0; i < 3600; i++)
            {
                ulong frame = run.Next();
                all = all * 31 + frame;
                Assert.True(seen.Add(frame), "the bodies came to rest");
            }

            Assert.Equal(HashOfAllFrames, all);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void A_restored_snapshot_leads_to_the_same_frames_again()
    {
        using var run = new ScriptedRun();
        while (run.Frame < 100)
            run.Next();

        VUVObjectFrameSyncData[] records = run.Capture();
        ulong[] first = [.. Enumerable.Range(0, 400).Select(_ => run.Next())];
        run.Restore(records, 100);
        Assert.Equal(first, Enumerable.Range(0, 400).Select(_ => run.Next()));
    }
}

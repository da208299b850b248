using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Spare.Online.Rollback;

namespace Yearlight.Spare.Online;

public sealed class RollbackTests
{
    [Fact]
    public void The_first_wrongly_assumed_frame_is_where_a_fight_goes_back_to()
    {
        PlayerInputRecorder assumed = new();
        assumed.AddInput(new() { [10] = new FrameInput { inputDict = new() { [1] = 4 } }, [11] = new FrameInput { sameAsPrev = true }, [12] = new FrameInput() });
        PlayerInputManager inputs = new(assumed, new PlayerInputRecorderSimple());
        inputs.calculateRestoreFrame(new() { [1] = 4 }, 9, 11);
        Assert.Equal(0u, inputs.GetReStoreFrame());
        inputs.calculateRestoreFrame(new() { [1] = 4 }, 12, 12);
        inputs.calculateRestoreFrame([], 11, 12);
        Assert.Equal(11u, inputs.GetReStoreFrame());

        FrameStatusBuffer snapshots = new(30);
        for (uint frame = 5; frame <= 31; frame++) snapshots.SaveFrame(frame, "x", new());
        snapshots.SaveFrame(35, "x", new());
        Assert.Equal((false, true), (snapshots.TryGetFrame(5, out _), snapshots.TryGetFrame(35, out _)));
        snapshots.ClearFrom(10);
        Assert.Equal([6, 7, 8, 9], snapshots.GetStoredFrameIds());
        Assert.Equal(9u, snapshots.GetFrameRange().Max);
    }
}

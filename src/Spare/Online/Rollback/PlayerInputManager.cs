using Yearlight.Online.Lockstep;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>Finds the frame from which a fight has to be computed again, because other keys were assumed than were pressed.</summary>
/// <param name="localInputRecorder">What was assumed.</param>
/// <param name="serverInputRecorder">What the host has said.</param>
public sealed class PlayerInputManager(PlayerInputRecorder localInputRecorder, PlayerInputRecorderSimple serverInputRecorder)
{
    private uint _restoreFrameId;

    /// <summary>How many frames are assumed ahead of the host.</summary>
    public int getLocalFrameOver() => (int)(localInputRecorder.GetMaxFrameId() - serverInputRecorder.GetMaxFrameId());

    /// <summary>The earliest frame that was wrong; 0: none.</summary>
    public uint GetReStoreFrame() => _restoreFrameId;

    /// <summary>Compares the host's keys for some frames, both ends included, with the assumed ones. What was never assumed is not wrong.</summary>
    public void calculateRestoreFrame(OrderedDictionary<byte, short> inputDict, uint startFrame, uint endFrame)
    {
        for (ulong frame = startFrame; frame <= endFrame; frame++)
        {
            if (localInputRecorder.GetFrameInput((uint)frame) is not { } assumed || AreInputsEqual(assumed, inputDict)) continue;
            if (_restoreFrameId == 0 || frame < _restoreFrameId) _restoreFrameId = (uint)frame;
            return;
        }
    }

    public static bool AreInputsEqual(OrderedDictionary<byte, short>? input1, OrderedDictionary<byte, short>? input2) =>
        input1 == null || input2 == null ? input1 == input2 : FrameInputBufferSimple.AreInputsEqual(input1, input2);
}

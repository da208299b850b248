using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Lockstep;

/// <summary>The host's table of a round: every player's keys by logic frame. What was sent to the players never changes.</summary>
public sealed class FrameInputBufferSimple
{
    private const uint MAX_FUTURE_FRAMES = 5000;

    private static readonly OrderedDictionary<byte, short> Nobody = [];

    private readonly OrderedDictionary<byte, short>?[] _frameInput = new OrderedDictionary<byte, short>?[MAX_FUTURE_FRAMES];
    private uint _currentReadFrameId;

    /// <summary>A player holds these keys in some frames; those that were sent already are left out.</summary>
    public void AddPlayerInput(byte userId, MsgPlayerInputReq request)
    {
        ulong end = Math.Min((ulong)request.gameFrame + request.futureFrameNum, MAX_FUTURE_FRAMES - 1);
        for (ulong frame = Math.Max(request.gameFrame, _currentReadFrameId + 1); frame <= end; frame++)
            (_frameInput[frame] ??= [])[userId] = request.keyDown;
    }

    /// <summary>The frames to send next; null: it is better to wait for a player's keys.</summary>
    /// <param name="isPatient">Frames in which nobody holds a key may wait.</param>
    public MsgPlayerInputNtf? ReadFrameInput(uint startFrame, uint endFrame, bool isPatient)
    {
        MsgPlayerInputNtf notice = GetFrameInput(startFrame, endFrame, isFilled: true);
        if (isPatient && notice.frameInputDict.Values.All(static frame => frame.inputDict.Count == 0)) return null;
        _currentReadFrameId = endFrame;
        return notice;
    }

    /// <summary>A stretch of frames, both ends included. Repeats of the last full frame travel as a mark.</summary>
    /// <param name="isFilled">Frames past the end of the table go out too, without keys; else they are left out.</param>
    public MsgPlayerInputNtf GetFrameInput(uint startFrame, uint endFrame, bool isFilled = false)
    {
        var notice = new MsgPlayerInputNtf();
        ulong end = isFilled ? endFrame : Math.Min(endFrame, MAX_FUTURE_FRAMES - 1);
        OrderedDictionary<byte, short>? last = null;
        for (ulong frame = startFrame; frame <= end; frame++)
        {
            OrderedDictionary<byte, short> keys = (frame < MAX_FUTURE_FRAMES ? _frameInput[frame] : null) ?? Nobody;
            bool isSame = last != null && AreInputsEqual(last, keys);
            notice.frameInputDict.Add((uint)frame, new FrameInput { sameAsPrev = isSame, inputDict = isSame ? Nobody : keys });
            if (!isSame) last = keys;
        }
        return notice;
    }

    /// <summary>The same players hold the same keys.</summary>
    public static bool AreInputsEqual(OrderedDictionary<byte, short> input1, OrderedDictionary<byte, short> input2) =>
        input1.Count == input2.Count && input1.All(keys => input2.TryGetValue(keys.Key, out short mask) && mask == keys.Value);
}

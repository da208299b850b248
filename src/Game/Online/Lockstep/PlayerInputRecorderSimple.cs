using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>What the host has told of a round: every player's keys by logic frame. Frames are taken out in order.</summary>
public sealed class PlayerInputRecorderSimple
{
    /// <summary>More than the longest round has.</summary>
    private const int MAX_FUTURE_FRAMES = 6000;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private readonly OrderedDictionary<byte, short>?[] _frames = new OrderedDictionary<byte, short>?[MAX_FUTURE_FRAMES];
    private uint _writeIndex;
    private uint _readIndex;
    private uint _lastMaxFrameID;

    /// <summary>Nothing of the round has come yet.</summary>
    public bool IsEmpty => _writeIndex == 0 && _frames[0] == null;

    /// <summary>Takes the frames of a notice. A frame marked as a repeat has the keys of the last full one before it.</summary>
    public void AddInput(OrderedDictionary<uint, FrameInput> frameInputDict)
    {
        OrderedDictionary<byte, short> keys = [];
        foreach ((uint frame, FrameInput input) in frameInputDict)
        {
            if (!input.sameAsPrev) keys = input.inputDict;
            if (frame >= MAX_FUTURE_FRAMES)
            {
                log.LogError($"The round is too long: there is no place for frame {frame}");
                return;
            }
            if (frame < _readIndex) continue;                       // told twice
            _frames[frame] = keys;
            _writeIndex = Math.Max(_writeIndex, frame);
        }
    }

    /// <summary>The highest frame up to which none is missing; 0 until the first two are there.</summary>
    public uint GetMaxFrameId()
    {
        if (_writeIndex == 0) return 0;
        for (uint frame = _lastMaxFrameID; frame <= _writeIndex && _frames[frame] != null; frame++) _lastMaxFrameID = frame;
        return _lastMaxFrameID;
    }

    /// <summary>Everybody's keys in a frame by user id, or null while it has not come.</summary>
    public OrderedDictionary<byte, short>? GetCurrentInput(uint clientFrame)
    {
        if (GetMaxFrameId() == 0 || clientFrame >= MAX_FUTURE_FRAMES || _frames[clientFrame] is not { } keys)
        {
            log.LogDebug($"未找到相应的操作指令，等待中... {clientFrame}");
            return null;
        }
        _readIndex = clientFrame;
        return keys;
    }

    /// <summary>Where frames are missing: from the last one before the gap to the highest that has come; (0, 0) without a gap.</summary>
    public (uint From, uint To) GetLostFrames()
    {
        uint from = GetMaxFrameId();
        return from == _writeIndex ? (0, 0) : (from, _writeIndex);
    }
}

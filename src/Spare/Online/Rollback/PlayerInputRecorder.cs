using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>The keys that were assumed for the last frames, to be compared with what the host says later.</summary>
public sealed class PlayerInputRecorder
{
    private const uint _bufferSize = 300;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private readonly (uint Frame, OrderedDictionary<byte, short> Keys)[] orderReceiveDic = new (uint, OrderedDictionary<byte, short>)[_bufferSize];
    private readonly SortedSet<uint> receiveFrameDict = [];
    private uint _writeIndex;
    private uint _readIndex;

    public void AddInput(OrderedDictionary<uint, FrameInput> frameInputDict)
    {
        OrderedDictionary<byte, short> keys = [];
        foreach ((uint frame, FrameInput input) in frameInputDict)
        {
            if (!input.sameAsPrev) keys = input.inputDict;
            if (frame < _readIndex) log.LogWarning($"AddInput frameId < _readIndex {frame} < {_readIndex}");
            if (frame < _readIndex || !receiveFrameDict.Add(frame)) continue;
            orderReceiveDic[frame % _bufferSize] = (frame, keys);
            _writeIndex = Math.Max(_writeIndex, frame);
        }
        while (receiveFrameDict.Count > _bufferSize) receiveFrameDict.Remove(receiveFrameDict.Min);
    }

    /// <summary>The keys of a frame, which is used by that; null when they are not known.</summary>
    public OrderedDictionary<byte, short>? GetCurrentInput(uint clientFrame)
    {
        if (GetFrameInput(clientFrame) is not { } keys) return null;
        _readIndex = clientFrame;
        return keys;
    }

    /// <summary>The keys of a frame, or null when they are not known, or not any more.</summary>
    public OrderedDictionary<byte, short>? GetFrameInput(uint clientFrame)
    {
        (uint frame, OrderedDictionary<byte, short> keys) = orderReceiveDic[clientFrame % _bufferSize];
        if (frame == clientFrame) return keys;
        if (clientFrame > _writeIndex) log.LogWarning($"GetCurrentInput clientFrame > _writeIndex {clientFrame} > {_writeIndex}");
        else log.LogWarning($"未找到相应的操作指令，等待中... {clientFrame}");
        return null;
    }

    /// <summary>The last frame up to which none is missing.</summary>
    public uint GetMaxFrameId()
    {
        uint last = 0, next = receiveFrameDict.Count == 0 ? 0 : receiveFrameDict.Min;
        foreach (uint frame in receiveFrameDict)
        {
            if (frame != next++) break;
            last = frame;
        }
        return last;
    }

    public (uint From, uint To) GetLostFrames()
    {
        uint from = GetMaxFrameId();
        return (from, from == _writeIndex ? 0 : _writeIndex);
    }
}

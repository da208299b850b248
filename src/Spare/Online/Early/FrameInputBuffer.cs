using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Spare.Online.Early;

/// <summary>The last frames' keys in a ring, each frame to be had once everybody has sent his.</summary>
public sealed class FrameInputBuffer(IReadOnlyCollection<byte> userIds, uint startFrameId)
{
    private const int _bufferSize = 60;

    private readonly (uint FrameId, OrderedDictionary<byte, short> PlayerInputs)[] _frameBuffer =
        [.. Enumerable.Range(0, _bufferSize).Select(static _ => (0u, new OrderedDictionary<byte, short>()))];

    private uint _currentWriteIndex = startFrameId, _currentReadIndex = startFrameId;

    /// <summary>The first keys that a player sends for a frame hold; frames before the last one read are over.</summary>
    public void AddPlayerInput(byte userId, MsgPlayerInputReq receiveMsg)
    {
        uint frame = receiveMsg.gameFrame;
        if (frame < _currentReadIndex) return;
        ref (uint FrameId, OrderedDictionary<byte, short> PlayerInputs) entry = ref _frameBuffer[frame % _bufferSize];
        if (entry.FrameId != frame) entry = (frame, []);
        if (entry.PlayerInputs.TryAdd(userId, receiveMsg.keyDown)) _currentWriteIndex = Math.Max(_currentWriteIndex, frame);
    }

    /// <summary>False while somebody's keys are missing, or when others have taken the frame's place.</summary>
    public bool TryGetFrameInput(uint frameId, out MsgPlayerInputNtf? result)
    {
        result = null;
        (uint held, OrderedDictionary<byte, short> keys) = _frameBuffer[frameId % _bufferSize];
        if (frameId > _currentWriteIndex || frameId < _currentReadIndex || held != frameId || keys.Count != userIds.Count) return false;
        _currentReadIndex = frameId;
        result = new MsgPlayerInputNtf { frameInputDict = { [frameId] = new FrameInput { inputDict = keys } } };
        return true;
    }
}

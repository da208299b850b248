using Yearlight.Core.Snapshots;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>The snapshots of the last frames; a new frame takes the place of the oldest one.</summary>
public sealed class FrameStatusBuffer
{
    private readonly (uint Frame, Dictionary<string, BaseFrameSyncData> Objects)[] _buffer;
    private uint _minFrame = uint.MaxValue;
    private uint _maxFrame;

    public FrameStatusBuffer(uint capacity)
    {
        _buffer = new (uint, Dictionary<string, BaseFrameSyncData>)[capacity];
        for (int i = 0; i < _buffer.Length; i++) _buffer[i].Objects = [];
    }

    public uint Capacity => (uint)_buffer.Length;

    /// <summary>Begins a frame's snapshot: the map is there to be filled.</summary>
    public Dictionary<string, BaseFrameSyncData> SetFrameId(uint frameId)
    {
        Widen(frameId);
        _buffer[frameId % Capacity] = (frameId, []);
        return _buffer[frameId % Capacity].Objects;
    }

    /// <summary>Adds one object to a frame's snapshot.</summary>
    public void SaveFrame(uint frameId, string objId, BaseFrameSyncData statusData)
    {
        Widen(frameId);
        _buffer[frameId % Capacity].Frame = frameId;
        _buffer[frameId % Capacity].Objects[objId] = statusData;
    }

    public bool TryGetFrame(uint frameId, out Dictionary<string, BaseFrameSyncData>? statusDict)
    {
        bool isThere = frameId >= _minFrame && frameId <= _maxFrame && _buffer[frameId % Capacity].Frame == frameId;
        statusDict = isThere ? _buffer[frameId % Capacity].Objects : null;
        return isThere;
    }

    public void Clear()
    {
        for (int i = 0; i < _buffer.Length; i++)
        {
            foreach (BaseFrameSyncData stored in _buffer[i].Objects.Values) stored.Dispose();
            _buffer[i].Objects.Clear();
            _buffer[i].Frame = 0;
        }
        (_minFrame, _maxFrame) = (uint.MaxValue, 0);
    }

    /// <summary>Forgets this frame and all after it: they will be computed again.</summary>
    public void ClearFrom(uint fromFrame)
    {
        for (int i = 0; i < _buffer.Length; i++)
            if (_buffer[i].Frame >= fromFrame) _buffer[i] = (0, []);
        if (_maxFrame >= fromFrame) _maxFrame = fromFrame == 0 ? 0 : fromFrame - 1;
    }

    public (uint Min, uint Max) GetFrameRange() => (_minFrame, _maxFrame);

    /// <summary>Without frame 0, whose number marks an empty place.</summary>
    public IEnumerable<uint> GetStoredFrameIds() => _buffer.Select(static entry => entry.Frame).Where(static frame => frame != 0);

    private void Widen(uint frameId) => (_minFrame, _maxFrame) = (Math.Min(_minFrame, frameId), Math.Max(_maxFrame, frameId));
}

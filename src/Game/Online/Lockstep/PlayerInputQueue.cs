using System.Runtime.InteropServices;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>
/// What the local player has held in the last moments. All of it together is sent, so that a key pressed for a single display
/// frame is not lost between two messages.
/// </summary>
public sealed class PlayerInputQueue(OnlineClock clock)
{
    private const double TIMEOUT_THRESHOLD = 0.05;
    private const double MIN_INTERVAL = 0.01;
    private const int PruneFrom = 16;

    private readonly List<InputRecord> _inputQueue = [];
    private short _lastInputMask;
    private double _lastPushTime;

    public int Count => _inputQueue.Count;

    /// <summary>Once a display frame. The same keys shortly after each other stay one record.</summary>
    public void Push(short inputMask)
    {
        double now = clock.Seconds;
        var record = new InputRecord(inputMask, now);
        if (inputMask != _lastInputMask || now - _lastPushTime >= MIN_INTERVAL || Count == 0)
        {
            _inputQueue.Add(record);
            if (Count >= PruneFrom) DropExpired(now);
        }
        else
        {
            CollectionsMarshal.AsSpan(_inputQueue)[^1] = record;
        }
        (_lastInputMask, _lastPushTime) = (inputMask, now);
    }

    /// <summary>Every key that was held at some time in the last 50 ms.</summary>
    public short GetMergedInput()
    {
        DropExpired(clock.Seconds);
        short merged = 0;
        foreach (InputRecord record in _inputQueue) merged |= record.InputMask;
        return merged;
    }

    public void Clear()
    {
        _inputQueue.Clear();
        (_lastInputMask, _lastPushTime) = (0, 0);
    }

    private void DropExpired(double now)
    {
        int expired = 0;
        while (expired < Count && now - _inputQueue[expired].Timestamp > TIMEOUT_THRESHOLD) expired++;
        _inputQueue.RemoveRange(0, expired);
    }

    private readonly record struct InputRecord(short InputMask, double Timestamp);
}

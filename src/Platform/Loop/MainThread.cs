using System.Collections.Concurrent;

namespace Yearlight.Platform.Loop;

/// <summary>Brings work back to the game's thread: code after an await, and calls from other threads, run in the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread) d(state);
        else throw new NotSupportedException("Other threads post to the game; they do not wait for it.");
    }

    public void Post(Action call) => Post(static state => ((Action)state!)(), call);

    /// <summary>Makes awaits in the calling code return here. The host calls it once, on the game's thread.</summary>
    public void Install() => SetSynchronizationContext(this);

    internal void RunPosted()
    {
        for (int waiting = _posted.Count; waiting > 0 && _posted.TryDequeue(out (SendOrPostCallback Call, object? State) next); waiting--)
        {
            try
            {
                next.Call(next.State);
            }
            catch (Exception failure)
            {
                Log.Error($"A posted call failed: {failure}");
            }
        }
    }
}

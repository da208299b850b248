using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Spare.Online.Early;

/// <summary>Calls that repeat in real time, and byte counts for people.</summary>
public sealed class GameNetUtils : Component
{
    private readonly Dictionary<uint, LoopRunnder> loopRunnerDict = [];
    private uint maxLoopId = 1;

    /// <summary>Calls every so many seconds, first after that time, until the loop is stopped by the number that this gives.</summary>
    public uint RunLoop(float loopTime, Action callback)
    {
        loopRunnerDict.Add(++maxLoopId, new LoopRunnder(loopTime, callback) { CountDown = loopTime });
        return maxLoopId;
    }

    public void StopRunLoop(uint loopId) => loopRunnerDict.Remove(loopId);

    public void StopRunLoop(IEnumerable<uint>? loopIds)
    {
        foreach (uint id in loopIds ?? []) StopRunLoop(id);
    }

    public static string PrettyBytes(long bytes) => KcpStatistics.PrettyBytes(bytes);

    protected override void DisplayFrame()
    {
        foreach ((uint id, LoopRunnder loop) in loopRunnerDict.ToArray())
        {
            loop.CountDown -= GameHost.I.Clock.DisplayDelta;
            if (loop.CountDown > 0 || !loopRunnerDict.ContainsKey(id)) continue;       // another one may have stopped it
            loop.CountDown = loop.Time;
            Call(loop);
        }
    }

    private static void Call(LoopRunnder loop)
    {
        try
        {
            loop.Callback();
        }
        catch (Exception failure)
        {
            Log.Error("A repeated call failed", failure);
        }
    }

    private sealed record LoopRunnder(float Time, Action Callback)
    {
        public float CountDown { get; set; }
    }
}

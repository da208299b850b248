using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Lockstep;

/// <summary>How far the players are from their host, and when a round can begin for all of them.</summary>
/// <param name="playerCount">So many have to be measured before.</param>
public sealed class ServerTimeSyncUtil(int playerCount)
{
    private const long SAFETY_BUFFER = 100;
    private const long LongestWay = 499, AssumedWay = 200;

    private readonly Dictionary<int, long> _roundTrips = [];

    /// <summary>All have been measured.</summary>
    public bool IsMeasured => _roundTrips.Count >= playerCount;

    /// <summary>Takes a player's measurement; false while others are missing.</summary>
    /// <param name="now">Unix time in ms, as is the start.</param>
    public bool onReceiveTimeSync(int connId, MsgTimeSync timeSyncMsg, long now, out long startTime)
    {
        _roundTrips[connId] = ClientTimeSyncManager.RoundTrip(timeSyncMsg);
        long farthest = _roundTrips.Values.Where(static way => way is > 0 and <= LongestWay).DefaultIfEmpty(AssumedWay).Max();
        startTime = now + farthest / 2 + SAFETY_BUFFER;
        return IsMeasured;
    }
}

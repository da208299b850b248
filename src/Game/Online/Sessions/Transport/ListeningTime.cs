namespace Yearlight.Online.Sessions.Transport;

/// <summary>
/// How long this side has really listened. While a scene loads, nobody reads the network: that time says nothing about the others.
/// </summary>
internal struct ListeningTime
{
    private const int LongestStep = 500;

    private uint _last;
    private bool _hasBegun;

    /// <summary>Ms since the last call, no more than a slow frame's.</summary>
    public int Step(uint now)
    {
        int step = _hasBegun ? (int)Math.Min(now - _last, LongestStep) : 0;
        (_last, _hasBegun) = (now, true);
        return step;
    }
}

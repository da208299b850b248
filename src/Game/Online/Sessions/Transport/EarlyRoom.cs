namespace Yearlight.Online.Sessions.Transport;

/// <summary>
/// How many segments may wait for earlier ones. Links of one host share it, so that strangers can't fill the machine by opening many;
/// a few places are each link's own, so that they can't crowd out the players either.
/// </summary>
public sealed class EarlyRoom(int shared)
{
    private const int Own = 16;

    private int _taken;

    /// <summary>A place for one more; false when there is none.</summary>
    /// <param name="kept">So many the link keeps already.</param>
    public bool TryTake(int kept)
    {
        if (kept < Own) return true;
        if (_taken == shared) return false;
        _taken++;
        return true;
    }

    /// <summary>One is gone.</summary>
    /// <param name="kept">So many the link kept until now.</param>
    public void GiveBack(int kept)
    {
        if (kept > Own) _taken--;
    }
}

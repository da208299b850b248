namespace Yearlight.Battle.Clips;

/// <summary>The play request inside a fighter's action request, which keeps it.</summary>
public sealed class ActionPlayParam : PlayParam
{
    /// <summary>Takes over a request with its frame callbacks, and gives the request back.</summary>
    public void SetFromPlayParam(PlayParam playParam)
    {
        CopyFrom(playParam);
        runParam.TakeFrameEvents(playParam.runParam);
        playParam.ReturnPool();
    }

    public override void ReturnPool() { }

    public override PlayParam Clone()
    {
        var clone = new ActionPlayParam();
        clone.CopyFrom(this);
        clone.runParam.TakeFrameEvents(runParam);
        return clone;
    }
}

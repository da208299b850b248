namespace Yearlight.Battle.Clips;

/// <summary>A clip player in a snapshot.</summary>
public sealed class GameRenderMCSyncData
{
    public Fix64 curRenderTime;
    public PlayParam? PlayParam;
    public GameRenderResult? renderResult;
    public LastRenderParam? lastRenderParam;

    /// <summary>Gives the request back to its pool.</summary>
    public void Dispose()
    {
        PlayParam?.ReturnPool();
        PlayParam = null;
        renderResult = null;
        lastRenderParam = null;
    }
}

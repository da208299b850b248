namespace Yearlight.Engine.Run;

/// <summary>Counts the online games of this session.</summary>
public sealed class OLParam
{
    public int playTimes { get; set; }
    public bool justPlayed { get; set; }
    public bool justWin { get; set; }

    public void recordGameStart()
    {
        justPlayed = justWin = false;
        Log.Info("OLParam.recordGameStart ");
    }

    public void recordGameFinish(bool isWin)
    {
        justPlayed = true;
        justWin = isWin;
        playTimes++;
        Log.Info("OLParam.recordGameFinish : " + isWin);
    }
}

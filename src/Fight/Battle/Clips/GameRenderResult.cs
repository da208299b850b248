namespace Yearlight.Battle.Clips;

/// <summary>
/// The window of clip time that one logic frame passes. Areas count from its start to its end, both included;
/// events count without the end, except in the last frame of a play.
/// </summary>
public sealed class GameRenderResult
{
    public string clipName = "";
    public Fix64 startTime;
    public Fix64 endTime;

    /// <summary>The play has come to its end.</summary>
    public bool isEndFrame;

    /// <summary>The callbacks of the play by clip time.</summary>
    public GameMap<Fix64, PlayParamEvent>? paramFrameEvents;

    /// <summary>Logic frames since the play began.</summary>
    [NotState] public int renderTimes;

    public GameRenderResult Clone() => (GameRenderResult)MemberwiseClone();

    internal void SetFrom(GameRenderResult other)
    {
        clipName = other.clipName;
        startTime = other.startTime;
        endTime = other.endTime;
        isEndFrame = other.isEndFrame;
        paramFrameEvents = other.paramFrameEvents;
        renderTimes = other.renderTimes;
    }
}

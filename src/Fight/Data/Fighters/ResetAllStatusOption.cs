namespace Yearlight.Data.Fighters;

/// <summary>What a status reset of a fighter clears.</summary>
public record struct ResetAllStatusOption
{
    public bool clearCross { get; set; }
    public bool clearAllowBeHit { get; set; }
    public bool clearTailShadow { get; set; }
    public bool clearSpStatus { get; set; }
    public bool clearFzStatus { get; set; }
    public ClearFighterStatusOption statusOption { get; set; }

    public static ResetAllStatusOption Default => DoAction with { clearTailShadow = true };

    public static ResetAllStatusOption DoAction => new()
    {
        clearCross = true,
        clearAllowBeHit = true,
        statusOption = ClearFighterStatusOption.Default,
    };

    public static ResetAllStatusOption BeHitAction => default;

    public static ResetAllStatusOption KeepStatusAction => default;

    public static ResetAllStatusOption ResetRound => Default with { clearSpStatus = true, clearFzStatus = true };
}

namespace Yearlight.Data.Fighters;

/// <summary>Which state flags a reset clears beside the usual ones.</summary>
public readonly record struct ClearFighterStatusOption(bool clearSteelBody)
{
    public static ClearFighterStatusOption Default => new(true);

    public static ClearFighterStatusOption All => new(true);
}

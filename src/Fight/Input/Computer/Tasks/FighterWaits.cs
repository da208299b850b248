namespace Yearlight.Input.Computer.Tasks;

/// <summary>Whether others are to strike before this fighter.</summary>
public sealed class FighterWaits : BaseFighterCondition
{
    /// <summary>Its place among those who wait must be this one, or further back.</summary>
    public int place { get; set; } = 1;

    protected override bool Check() => aICtrl.WaitingPlace >= place;
}

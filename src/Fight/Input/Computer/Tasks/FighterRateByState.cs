using Yearlight.Data.Fighters;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>The chance in one state of the fighter.</summary>
public sealed class FighterRateByState
{
    public FighterActionState state { get; set; }
    public RateWindow rate { get; set; } = RateWindow.Whole;
}

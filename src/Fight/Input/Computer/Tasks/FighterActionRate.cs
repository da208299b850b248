using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>Chance alone.</summary>
public sealed class FighterActionRate : BaseFighterCondition
{
    public ActionRateType rateType { get; set; }
    public float rateStart { get; set; }
    public float rateEnd { get; set; } = 100;

    protected override bool Check() => aICtrl.Draw(rateType, new RateWindow(rateStart, rateEnd));
}

using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>A chance for each listed state of the fighter itself; none in any other.</summary>
public sealed class FighterActionRateByState : BaseFighterCondition
{
    public ActionRateType rateType { get; set; }
    public List<FighterRateByState> rateList { get; set; } = [];

    protected override bool Check()
    {
        foreach (FighterRateByState entry in rateList)
            if (entry.state == aICtrl.fighter.state.actionState && aICtrl.Draw(rateType, entry.rate)) return true;
        return false;
    }
}

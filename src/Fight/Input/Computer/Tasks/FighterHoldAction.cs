using Yearlight.Platform.BehaviourTrees;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>Pauses as long as the level wants; keys stay as they are.</summary>
public sealed class FighterHoldAction : BaseFighterAction
{
    private float _left;

    public HoldType holdType { get; set; }

    protected override void OnStart() => _left = aICtrl.GetHoldTime(holdType);

    protected override TreeStatus OnUpdate()
    {
        _left -= TickDelta;
        return IsOver(_left) ? TreeStatus.Success : TreeStatus.Running;
    }
}

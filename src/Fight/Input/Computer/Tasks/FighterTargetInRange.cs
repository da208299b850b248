using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Areas;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>An action is open to the fighter now and would reach its target.</summary>
public sealed class FighterTargetInRange : BaseFighterCondition
{
    public FighterActionType checkAction { get; set; }

    /// <summary>A distance that is near enough too, in the direction in which the fighter looks.</summary>
    public RateWindow checkDistanceX { get; set; }

    public RateWindow checkDistanceY { get; set; }

    /// <summary>In the middle of an attack the next one follows without looking.</summary>
    public bool igoreContAction { get; set; } = true;

    protected override bool Check()
    {
        FighterMain fighter = aICtrl.fighter;
        if (!fighter.Actions.action.isActive(checkAction)) return false;
        if (fighter.assetSprite?.aiGroup is not { } boxes) return false;
        return (igoreContAction && fighter.state.AttackIng()) || IsInBox(boxes) || IsNear(fighter);
    }

    private bool IsInBox(AIAreaGroup boxes) =>
        aICtrl.getTarget() is { } target && boxes.getArea(checkAction)?.isHitTarget(target) == true;

    private bool IsNear(FighterMain fighter)
    {
        if (checkDistanceX is { From: <= 0, To: <= 0 }) return false;
        Vector2 distance = fighter.Targets.getTargetDistance(fighter.Targets.getCurrentTarget()).ToVector2();
        return checkDistanceX.Holds(distance.X) && checkDistanceY.Holds(distance.Y);
    }
}

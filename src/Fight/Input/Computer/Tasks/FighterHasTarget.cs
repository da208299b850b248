namespace Yearlight.Input.Computer.Tasks;

/// <summary>There is somebody to fight.</summary>
public sealed class FighterHasTarget : BaseFighterCondition
{
    protected override bool Check() => aICtrl.getTarget() != null;
}

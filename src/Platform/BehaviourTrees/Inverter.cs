namespace Yearlight.Platform.BehaviourTrees;

/// <summary>Succeeds when its child fails, and the other way round.</summary>
public sealed class Inverter(TreeTask child) : TreeTask
{
    public override IEnumerable<TreeTask> Tasks => child.Tasks.Prepend(this);

    public override void Reset()
    {
        base.Reset();
        child.Reset();
    }

    protected override TreeStatus OnUpdate() => child.Tick() switch
    {
        TreeStatus.Success => TreeStatus.Failure,
        TreeStatus.Failure => TreeStatus.Success,
        _ => TreeStatus.Running,
    };
}

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>Runs children one after another and remembers where a running one stands: earlier ones are not asked again.</summary>
public abstract class Composite(IReadOnlyList<TreeTask> children, TreeStatus goesOnAfter) : TreeTask
{
    private int _current;

    public override IEnumerable<TreeTask> Tasks => children.SelectMany(static child => child.Tasks).Prepend(this);

    public override void Reset()
    {
        base.Reset();
        for (int i = 0; i < children.Count; i++) children[i].Reset();           // in a running fight: no enumerator
    }

    protected override void OnStart() => _current = 0;

    protected override TreeStatus OnUpdate()
    {
        for (; _current < children.Count; _current++)
        {
            TreeStatus status = children[_current].Tick();
            if (status != goesOnAfter) return status;
        }
        return goesOnAfter;
    }
}

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>A node of a behaviour tree. What it needs besides its own fields is handed to it before the tree runs.</summary>
public abstract class TreeTask
{
    private bool _isRunning;

    /// <summary>The task and all below it, in tree order.</summary>
    public virtual IEnumerable<TreeTask> Tasks => [this];

    /// <summary>One tick; a task that was not running starts first.</summary>
    public TreeStatus Tick()
    {
        if (!_isRunning) OnStart();
        TreeStatus status = OnUpdate();
        _isRunning = status == TreeStatus.Running;
        return status;
    }

    /// <summary>Drops what was begun, so that the next tick starts anew.</summary>
    public virtual void Reset() => _isRunning = false;

    /// <summary>Before the first update of each run.</summary>
    protected virtual void OnStart() { }

    protected abstract TreeStatus OnUpdate();
}

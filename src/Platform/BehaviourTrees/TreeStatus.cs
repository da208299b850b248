namespace Yearlight.Platform.BehaviourTrees;

public enum TreeStatus
{
    Success,
    Failure,

    /// <summary>Goes on in the next tick.</summary>
    Running,
}

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>Succeeds with the first child that succeeds.</summary>
public sealed class Selector(IReadOnlyList<TreeTask> children) : Composite(children, TreeStatus.Failure);

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>Fails with the first child that fails.</summary>
public sealed class Sequence(IReadOnlyList<TreeTask> children) : Composite(children, TreeStatus.Success);

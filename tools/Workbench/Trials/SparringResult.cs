namespace Yearlight.Workbench.Trials;

/// <summary>What a move did.</summary>
/// <param name="HitAfter">Milliseconds from its first frame to the first blow.</param>
/// <param name="Ahead">Milliseconds by which the striker is free before the one who was struck.</param>
internal readonly record struct SparringResult(double Damage, double HitAfter, double Ahead);

namespace Yearlight.Battle.Effects;

/// <summary>A sequence in which one sprite moves while the world stands still.</summary>
internal enum Performance
{
    None = 0,
    Bisha,
    Zeltor,
    GhostStep,
}

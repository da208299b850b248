namespace Yearlight.Spare.Fighters;

/// <summary>That a fighter has just struck; there is nothing more to say about it.</summary>
public sealed record FighterJustHitVO;

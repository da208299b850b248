namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter can be hit.</summary>
public sealed class FighterBodyArea : BaseArea;

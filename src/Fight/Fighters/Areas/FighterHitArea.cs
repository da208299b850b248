namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter hits.</summary>
public sealed class FighterHitArea : BaseArea;

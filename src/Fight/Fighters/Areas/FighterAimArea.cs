namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter points.</summary>
public sealed class FighterAimArea : BaseArea;

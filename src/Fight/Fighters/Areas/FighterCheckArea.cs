namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter looks for targets.</summary>
public sealed class FighterCheckArea : BaseArea;

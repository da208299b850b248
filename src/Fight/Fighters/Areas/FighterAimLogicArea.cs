namespace Yearlight.Fighters.Areas;

/// <summary>A place on a fighter from which others are held or measured.</summary>
public sealed class FighterAimLogicArea : BaseLogicArea;

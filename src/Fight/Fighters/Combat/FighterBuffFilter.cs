namespace Yearlight.Fighters.Combat;

/// <summary>Picks buffs out of a fighter's list.</summary>
public delegate bool FighterBuffFilter(FighterBuffVO buff);

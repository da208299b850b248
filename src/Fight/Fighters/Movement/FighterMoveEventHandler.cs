namespace Yearlight.Fighters.Movement;

/// <summary>A fighter has landed.</summary>
public delegate void FighterMoveEventHandler();

namespace Yearlight.Player.Locks;

/// <summary>What came of asking for a fighter or an assist.</summary>
/// <param name="select">May be taken now.</param>
/// <param name="unlock">Was opened just now, so that lock badges are out of date.</param>
public readonly record struct FighterSelectResult(bool select, bool unlock);

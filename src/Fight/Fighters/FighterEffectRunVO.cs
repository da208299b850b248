namespace Yearlight.Fighters;

/// <summary>Run data of an effect fighter or assist: hit points only.</summary>
public sealed class FighterEffectRunVO(BaseFighter fighter) : BaseFighterRunVO(fighter);

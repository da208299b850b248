using Yearlight.Data.Fighters;

namespace Yearlight.Player.Profile;

/// <summary>What today's buffs for online play give. Without one offered by the game, they give nothing.</summary>
public interface IOnlineBuffs
{
    /// <summary>By how much the most online energy is raised.</summary>
    int GetTmpEnergy();

    /// <summary>Whether a locked fighter or assist is free today.</summary>
    bool isTempUnlockFighter(string id, FighterSelectConst.FighterType type);
}

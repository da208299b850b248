using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Events;

namespace Yearlight.Fighters.Clips;

/// <summary>The effect fighters of a fighter's side, and the look of its steel body.</summary>
public sealed class FighterEffectCtrl : FighterCtrl
{
    private readonly List<FighterEffectMain> _teamEffects = new(16);
    [NotState] private readonly ListStack<FighterEffectMain> _lists = new();

    /// <summary>The living effect fighters of this definition on the fighter's side, whoever called them. The list stays as it is, whatever is done with them.</summary>
    internal ListStack<FighterEffectMain>.Loan getFighterEffects(FighterEffectParam? param)
    {
        ListStack<FighterEffectMain>.Loan found = _lists.Borrow();
        if (param == null || _fighter.getTeam() is not { } team || GameCtrl.I?.spritesCtrl is not { } sprites) return found;
        sprites.getTeamSprites(team.id, _teamEffects);
        foreach (FighterEffectMain effect in _teamEffects)
            if (effect.isAlive && effect.Param == param) found.List.Add(effect);
        _teamEffects.Clear();
        return found;
    }

    /// <summary>Sends them to a labelled frame of their clip.</summary>
    public void ctrlFighterEffect(FighterEffectParam? param, string? gotoFrame)
    {
        if (string.IsNullOrEmpty(gotoFrame)) return;
        using ListStack<FighterEffectMain>.Loan effects = getFighterEffects(param);
        foreach (FighterEffectMain effect in effects.List) effect.Clips.Play(gotoFrame);
    }

    public void updateSteelBodyEffect()
    {
        if (EffectCtrl.DEFINE is not { } effects) return;
        switch (_fighter.state.steelBodyType)
        {
            case SteelBodyType.None: End(effects.steelBody, effects.steelBodyHeavy); break;
            case SteelBodyType.Lite: Swap(effects.steelBodyHeavy, effects.steelBody); break;
            case SteelBodyType.Heavy: Swap(effects.steelBody, effects.steelBodyHeavy); break;
        }
    }

    public override void onResetStatus()
    {
        if (_fighter.state.steelBodyType == SteelBodyType.None) updateSteelBodyEffect();
    }

    private void Swap(EffectParam? old, EffectParam? now)
    {
        End(old, null);
        EffectCtrl.I?.doEffectBuff(now, _fighter, 1);
    }

    private void End(EffectParam? one, EffectParam? other)
    {
        if (EffectCtrl.I is not { } director) return;
        if (one != null) director.endEffect(EffectRunType.BUFF, _fighter, one);
        if (other != null) director.endEffect(EffectRunType.BUFF, _fighter, other);
    }
}

using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects;

/// <summary>
/// The fixed sequences of a fight. Super move, transformation and ghost step stop the world until they end, so the director
/// keeps who performs, and ends a sequence itself when its performer can no longer do it.
/// </summary>
public sealed partial class EffectCtrl
{
    private readonly GameMap<IGameSprite, Performance> _performers = new();

    /// <summary>A super move begins: only the performer moves.</summary>
    public void bisha(IGameSprite fighter, bool isSuper)
    {
        _performers.Add(fighter, Performance.Bisha);
        _effectRunModel.SetBishaState(fighter, isSuper);
        freeze();
        doEffect(EffectRunType.NORMAL, isSuper ? DEFINE?.ultimateSkillHeavy : DEFINE?.ultimateSkillLite, fighter.getPosition(), 1, null, -1);
        if (isSuper)
        {
            bool isRaven = fighter is FighterMain { BaseData.seriesType: SeriesType.CORVAN };
            doEffect(EffectRunType.BACKGROUND, isRaven ? DEFINE?.CBS_BG_CORVAN ?? DEFINE?.CBS_BG : DEFINE?.CBS_BG);
            Focus(fighter, ignoreBounds: true);
        }
        lightEffect(LightEffectType.OFF, 0);
        GameUtils.lockGameObjectTimeScale(fighter, Fix64.One);
    }

    public void endBisha(IGameSprite fighter)
    {
        _performers.Remove(fighter);
        resumeFreeze();
        if (_effectRunModel.GetBishaSuper(fighter))
        {
            endEffects(EffectRunType.BACKGROUND);
            resumeCameraEffect();
        }
        GameUtils.unLockGameObjectTimeScale(fighter);
        resumeLightEffect();
        _effectRunModel.RemoveBishaState(fighter);
    }

    /// <summary>A transformation begins.</summary>
    public void startVaitor(IGameSprite fighter)
    {
        _performers.Add(fighter, Performance.Zeltor);
        freeze();
        doEffect(EffectRunType.NORMAL, DEFINE?.zeltor, fighter.getPosition(), 1, null, -1);
        doEffect(EffectRunType.BACKGROUND, DEFINE?.ZT_BG);
        GameUtils.lockGameObjectTimeScale(fighter, Fix64.One);
        Focus(fighter, ignoreBounds: true);
    }

    /// <summary>The new shape takes the place of the old one and performs on.</summary>
    public void continueVeltor(IGameSprite oldFighter, IGameSprite newFighter)
    {
        _performers.Remove(oldFighter);
        _performers.Add(newFighter, Performance.Zeltor);
        GameUtils.unLockGameObjectTimeScale(oldFighter);
        GameUtils.lockGameObjectTimeScale(newFighter, Fix64.One);
        Focus(newFighter);
    }

    public void endVaitor()
    {
        _performers.SetRemove(Performance.Zeltor);
        _performers.RemoveSetted();
        resumeCameraEffect();
        resumeFreeze();
        GameUtils.unLockAllGameObjectTimeScale();
        endEffects(EffectRunType.BACKGROUND);
    }

    /// <summary>A fighter walks through the frozen world as a ghost.</summary>
    public void ghostStep(FighterMain fighter)
    {
        _performers.Add(fighter, Performance.GhostStep);
        freeze();
        doEffect(EffectRunType.NORMAL, DEFINE?.ghostDash, fighter.getPosition(), fighter.getDirect(), null, -1);
        if (DEFINE is { walk: { } walk, ghostWalk: { } ghostWalk }) fighter.ReplaceEffect(walk, ghostWalk);
        GameUtils.lockGameObjectTimeScale(fighter, Fix64.One);
        if (fighter.bishaLight != null) fighter.bishaLight.ActiveSelf = true;
        tailShadow(fighter.assetSprite?.spriteTrial, new Colour(0, 0.1f, 1, 0.6f), ShadowTailType.Default);
        MapHiding(MapHideOption.All, 0);
    }

    public void endGhostStep(FighterMain fighter)
    {
        _performers.Remove(fighter);
        fighter.ClearReplaceEffect();
        if (fighter.bishaLight != null) fighter.bishaLight.ActiveSelf = false;
        resumeFreeze();
        endTailShadow(fighter.assetSprite?.spriteTrial);
        GameUtils.unLockGameObjectTimeScale(fighter);
        MapHiding(MapHideOption.Restore, 0);
    }

    /// <summary>Ends what a sprite performs, whatever it is; nothing happens when it performs nothing.</summary>
    public void EndPerformance(IGameSprite sprite)
    {
        switch (_performers.TryGet(sprite))
        {
            case Performance.Bisha: endBisha(sprite); break;
            case Performance.Zeltor: endVaitor(); break;
            case Performance.GhostStep: endGhostStep((FighterMain)sprite); break;
        }
    }

    /// <summary>The deciding blow: the world holds its breath.</summary>
    public void fighterDie(FighterMain fighter, bool changeBG)
    {
        doEffect(EffectRunType.HIT, DEFINE?.lastHitCrash, fighter.getPosition(), 1, null, -1);
        Focus(fighter);
        if (!changeBG) return;
        if (!_effectRunModel.HasEffects(EffectRunType.BACKGROUND))
            doEffect(EffectRunType.BACKGROUND, DEFINE?.KO_BS_BG, Vector3.Zero, 1, null, 2);
        freeze(2);
    }

    public void dash(BaseFighter fighter, bool isPlaySound)
    {
        fighter.ShowOwnTrail();
        EffectParam? ev = fighter.state.isInAir ? DEFINE?.dashAir : DEFINE?.dash;
        if (ev != null) doEffectImpl(EffectRunType.NORMAL, ev, new EffectProps(fighter.getPosition()) { direct = fighter.getDirect(), sound = isPlaySound });
    }

    public void dashStop(BaseFighter fighter) =>
        doEffect(EffectRunType.NORMAL, fighter.state.isInAir ? DEFINE?.dashAirStop : DEFINE?.dashStop, fighter.getPosition(), fighter.getDirect(), null, -1);

    /// <summary>A performer that has left the fight will not end its sequence itself.</summary>
    private void EndAbandoned()
    {
        List<IGameSprite> performers = _performers.Keys;
        for (int i = performers.Count - 1; i >= 0 && i < performers.Count; i--)         // one end may be that of several
            if (!performers[i].IsActive) EndPerformance(performers[i]);
    }
}

using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Events.Variables;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Changes what the fighter is.</summary>
public sealed class PropertyEventProcesser : EventProcesser<PropertyEventParam>
{
    protected override void Process(PropertyEventParam param)
    {
        processState(param);
        processBuff(param.buff);
        processSteelBody(param.steelBody);
        processProperty(param);
        CustomParamUtil.Apply(baseFighter, param.customParam);
        if (param.tailParamSet.setDefaitTail) baseFighter.OwnTrail = param.tailParamSet;
        processSpState(param.spState);
    }

    private void processState(PropertyEventParam param)
    {
        BaseFighter fighter = baseFighter;
        if (param.isAlive.IsSet(out bool alive)) fighter.isAlive = alive;
        if (param.isDefenseing.IsSet(out bool guards)) fighter.state.actionState = guards ? FighterActionState.DEFENCE_ING : FighterActionState.NORNAL;
        if (param.cross.IsSet(out bool cross)) fighter.isCross = cross;
        if (param.disCross.IsSet(out bool disCross)) fighter.disCross = disCross;
        if (param.strenghCross.IsSet(out bool strenghCross)) fighter.strenghCross = strenghCross;
        if (param.disCrossSameTeam.IsSet(out bool disCrossSameTeam)) fighter.disCrossSameTeam = disCrossSameTeam;
        if (param.crossAirGround.IsSet(out bool crossAirGround)) fighter.isCrossAirGround = crossAirGround;
        if (param.allowBeHit != AllowBeHitType.UNSET) fighter.isAllowBeHit = param.allowBeHit;
        if (param.applyG.IsSet(out bool applyG)) fighter.Movement.setApplyG(applyG);
        if (param.shadow.IsSet(out bool shadow)) fighter.SetShadowVisible(shadow);
    }

    private void processBuff(FighterBuffParamVO buff)
    {
        if (buff.action == FighterBuffAction.Unset) return;
        if (buff.action == FighterBuffAction.Add) baseFighter.Buffs.AddBuff(EventParamUtil.ConvertFighterBuffVO(buff));
        else if (buff.type == BuffType.CUSTOM && buff.param != "") baseFighter.Buffs.RemoveCustomBuff(buff.param);
        else baseFighter.Buffs.RemoveBuff(buff.type);
    }

    private void processSteelBody(SteelBodyType steelBody)
    {
        if (steelBody == SteelBodyType.None) return;
        baseFighter.state.steelBodyType = steelBody == SteelBodyType.Over ? SteelBodyType.None : steelBody;
        baseFighter.Effects.updateSteelBodyEffect();
    }

    /// <summary>Lost energy exhausts and delays recovery, as it does when the fighter spends it.</summary>
    private void processProperty(PropertyEventParam param)
    {
        if (baseFighter is not FighterMain main) return;
        FighterGauges.Add(main, param.hp, param.qi, Math.Max(param.energy, 0));
        if (param.energy < 0) main.runData.loseEnergy(new Fix64(-param.energy));
        if (param.qiGhost != 0) main.runData.qiGhost += new Fix64(param.qiGhost);
    }

    private void processSpState(FighterSpStateParamVO spState)
    {
        if (spState.Enable == CustomChecker.Unset || baseFighter.getCtrl<FighterMainActionCtrl>() is not { } actions) return;
        if (spState.isEnable) actions.SetSpState(spState);
        else actions.EndSpState(doEndAction: false);
    }
}

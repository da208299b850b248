using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Asks the effect director for everything that a moment of a clip shows. Super moves and transformations also stop the fight.</summary>
public sealed class EffectEventProcesser : EventProcesser<EffectEventParam>
{
    protected override void Process(EffectEventParam param)
    {
        if (EffectCtrl.I is not { } director) return;
        doBishaEffect(director, param.bisha);
        doBaseEffect(director, param);
        doMapEffect(director, param.mapEffect);
        doSlowDown(director, param.slowDown);
        doShakeEffect(director, param.shake);
        doTailEffect(director, param.tail);
        director.shine(param.shine.strengh, baseFighter.getPosition(), param.shine.color, param.shine.isDark);
        director.lightEffect(param.light.type, param.light.time);
        doVeltorEffect(director, param.veltor);
        CameraRequests.Show(param.camera, baseFighter);
        doVolumeEffect(director, param.volumeEffect);
    }

    /// <summary>The performer stands still before the world does.</summary>
    private void doBishaEffect(EffectCtrl director, BishaChecker bisha)
    {
        if (bisha == BishaChecker.Unset) return;
        if (bisha == BishaChecker.Finish)
        {
            director.endBisha(baseFighter);
            return;
        }

        baseFighter.Movement.stopMoveImmediately();
        baseFighter.Movement.clearForce();
        director.bisha(baseFighter, isSuper: bisha == BishaChecker.Ultimate);
    }

    private void doBaseEffect(EffectCtrl director, EffectEventParam param)
    {
        Vector3 position = baseFighter.getPosition();
        int facing = baseFighter.getDirect();
        if (param.effect != null)
        {
            Vector3 offset = new(param.effectOffset.X * facing, param.effectOffset.Y, 0);
            director.doEffect(EffectRunType.NORMAL, EventParamUtil.ConvertEffect(param), position + offset,
                param.flipDirect ? -facing : facing, null, param.overrideHoldTime ? param.holdTime : -1);
        }

        if (param.walk) director.walk(baseFighter);
        if (param.dash) director.dash(baseFighter, isPlaySound: true);
        foreach (EffectRunType type in param.endEffects) director.endEffects(type);
    }

    private static void doMapEffect(EffectCtrl director, MapEffectSetVO set)
    {
        if (set.mapMaterial != MapMaterialEffectType.UNSET) director.MapMaterial(set.mapMaterial, set.holdTime);
        if (set.mapHideOption != MapHideOption.UNSET) director.MapHiding(set.mapHideOption, set.holdTime);
    }

    private static void doSlowDown(EffectCtrl director, SlowDownSetVO set)
    {
        if (!set.enable.IsSet(out bool slow)) return;
        if (slow) director.slowDown(set.holdTime, set.slowRate);
        else director.stopSlowDown();
    }

    private static void doShakeEffect(EffectCtrl director, ShakeEffectSetVO set)
    {
        if (set.strengh == ShakeStrengh.NONE) return;
        if (set.strengh == ShakeStrengh.OVER) director.stopShake();
        else if (set.isHold) director.startShake(set.strengh, set.holdTime);
        else director.shake(set.strengh);
    }

    private void doTailEffect(EffectCtrl director, TailEffectSetVO set)
    {
        if (!set.enable.IsSet(out bool show)) return;
        if (!show) director.endTailShadow(baseFighter.assetSprite?.spriteTrial);
        else if (set.setColor) director.tailShadow(baseFighter.assetSprite?.spriteTrial, set.color, set.type);
        else baseFighter.ShowOwnTrail();
    }

    private void doVeltorEffect(EffectCtrl director, CustomChecker veltor)
    {
        if (!veltor.IsSet(out bool start)) return;
        if (start) director.startVaitor(baseFighter);
        else director.endVaitor();
    }

    private void doVolumeEffect(EffectCtrl director, VolumeEffectSetVO set)
    {
        if (set.type != VolumeEffectType.UNSET) director.View.volumeEffect(set.Request(baseFighter.getPosition(), priority: 2));
    }
}

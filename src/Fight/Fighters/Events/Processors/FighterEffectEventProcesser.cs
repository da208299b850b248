using Yearlight.Battle;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Events.Variables;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Calls up, steers and dismisses the small fighters that help a fighter.</summary>
public sealed class FighterEffectEventProcesser : EventProcesser<FighterEffectEventParam>
{
    protected override void Process(FighterEffectEventParam param)
    {
        if (param.fighterEffectParam is not { } definition) return;
        FighterEffectCtrl effectCtrl = baseFighter.Effects;
        switch (param.doEffectType)
        {
            case FighterEffectEventParam.DoEffectType.Create: createFighterEffect(effectCtrl, definition, param); break;
            case FighterEffectEventParam.DoEffectType.Control: effectCtrl.ctrlFighterEffect(definition, param.ctrlVO.gotoFrame); break;
            case FighterEffectEventParam.DoEffectType.Remove: removeFighterEffect(effectCtrl, definition, param.removeOption); break;
        }
    }

    private void createFighterEffect(FighterEffectCtrl effectCtrl, FighterEffectParam definition, FighterEffectEventParam param)
    {
        if (param.limitCount > 0 && Count(effectCtrl, definition) >= param.limitCount) return;
        if (GameCtrl.I?.spritesCtrl.addFighterEffect(definition, baseFighter, new Fix64Vector2(param.positionOffset)) is not { } helper) return;
        helper.startWithEffectParam(definition);
        if (param.flipDirect) helper.SetDir(-baseFighter.GetDir());
        SetOff(helper, param);
        if (param.startFrame != "")
        {
            helper.Clips.Play(param.startFrame);
            helper.Clips.RenderView();
        }

        helper.customParamDict.Clear();
        CustomParamUtil.Apply(helper, param.customParam);
    }

    /// <summary>Where it goes, and how fast.</summary>
    private void SetOff(FighterEffectMain helper, FighterEffectEventParam param)
    {
        if (param.moveToTarget.Enable) helper.Targets.moveToTarget(EventParamUtil.ConvertMoveToTargetParam(param.moveToTarget));
        if (param.followTarget.Enable) helper.Targets.followTarget(EventParamUtil.ConvertFollowTargetParam(param.followTarget));
        if (param.startSpeed != Vector2.Zero) helper.Movement.move(new Fix64(param.startSpeed.X) * Facing, new Fix64(param.startSpeed.Y));
        if (param.startDamping != Vector2.Zero) helper.Movement.damping(new Fix64(param.startDamping.X), new Fix64(param.startDamping.Y));
    }

    private static int Count(FighterEffectCtrl effectCtrl, FighterEffectParam definition)
    {
        using ListStack<FighterEffectMain>.Loan helpers = effectCtrl.getFighterEffects(definition);
        return helpers.List.Count;
    }

    private static void removeFighterEffect(FighterEffectCtrl effectCtrl, FighterEffectParam definition, FighterEffectEventParam.RemoveOption option)
    {
        using ListStack<FighterEffectMain>.Loan found = effectCtrl.getFighterEffects(definition);
        if (found.List is not { Count: > 0 } helpers) return;
        if (option == FighterEffectEventParam.RemoveOption.First) helpers[0].RemoveSelf();
        else if (option == FighterEffectEventParam.RemoveOption.Last) helpers[^1].RemoveSelf();
        else foreach (FighterEffectMain helper in helpers) helper.RemoveSelf();
    }
}

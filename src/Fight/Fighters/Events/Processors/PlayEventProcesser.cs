using Yearlight.Data.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Clips;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Changes what the fighter plays. Only the first thing that is set is done.</summary>
public sealed class PlayEventProcesser : EventProcesser<PlayEventParam>
{
    protected override void Process(PlayEventParam param)
    {
        FighterMcCtrl clips = baseFighter.Clips;
        if (param.removeSelf) Remove(param.ignoreOutEffect);
        else if (param.returnIdle) baseFighter.idle();
        else if (param.stop) Stop(clips, param.stopTime);
        else if (param.playFrame is not ("" or "0")) clips.Play(param.playFrame);
        else if (param.playAction is { Enable: true } action) clips.Play(action.action, action.frame);
        else if (param.playHurtFly) clips.hurtFly(new Fix64(param.hurtFlyVector.X) * Facing, new Fix64(param.hurtFlyVector.Y), showBeHit: false);
        else if (param.stopGameTime.IsSet(out bool stop)) GameRunModel.I.fightModeData.renderTime = !stop;
    }

    private void Remove(bool ignoreOutEffect)
    {
        if (ignoreOutEffect && baseFighter is FighterEffectMain helper) helper.outEffect = null;
        baseFighter.RemoveSelf();
    }

    private static void Stop(FighterMcCtrl clips, float time)
    {
        if (time > 0) clips.Stop(new Fix64(time));
        else clips.Stop();
    }
}

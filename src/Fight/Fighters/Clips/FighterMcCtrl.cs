using Yearlight.Battle.Clips;
using Yearlight.Battle.View.Particles;
using Yearlight.Engine;
using Yearlight.Fighters.Movement;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Clips;

/// <summary>Runs a fighter's clips, and what becomes of it when it is thrown.</summary>
public sealed class FighterMcCtrl : FighterCtrl
{
    private readonly FighterHurtFlyRender _hurtFlyRender = new();

    private GameRenderMC? Player => _fighter.MC;

    /// <summary>The flight came from a strong hit downwards.</summary>
    public bool isHeavyDownAttack => _hurtFlyRender.IsHeavyDownAttack;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        _hurtFlyRender.init(fighter);
        if (fighter.assetSprite is { } sprite) Drive(sprite.Owner);
    }

    /// <summary>What is animated below the fighter follows its time.</summary>
    private void Drive(SceneObject part)
    {
        if (part.Get<EffectAnimation>() is { } animation) animation.owner = _fighter;
        for (int i = 0; i < part.Children.Count; i++) Drive(part.Children[i]);
    }

    public override FighterCtrlRenderResult Render()
    {
        _fighter.assetSprite?.Render();
        _hurtFlyRender.Render();
        return FighterCtrlRenderResult.Normal;
    }

    public override void onResetStatus() => _hurtFlyRender.onResetStatus();

    public override void onDestroy() => _hurtFlyRender.onDestroy();

    /// <summary>Goes to a labelled frame of the clip that plays.</summary>
    public void Play(string frame) => Player?.jumpFrame(frame, stopResume: true);

    /// <summary>Plays another clip from a labelled frame; what follows the clip stays the same.</summary>
    public void Play(string name, string? startFrame)
    {
        _fighter.assetSprite?.resetAreas();
        if (Player is not { } player) return;
        PlayParam play = PlayParam.Create(name, isPlay: true, isLoop: false, startFrame);
        play.onPlayFinish = player.getCurrentPlayParam()?.onPlayFinish;
        player.play(play);
    }

    /// <summary>The clip stands still until another one plays.</summary>
    public void Stop() => Player?.stopCurrentAnimate(Fix64.Zero);

    public void Stop(Fix64 stopTime) => Player?.stopCurrentAnimate(stopTime);

    /// <summary>Shows the new frame at once.</summary>
    public void RenderView() => Player?.renderView();

    /// <summary>Names clip and clip time: equal for two hits of one frame.</summary>
    public FrameId? GetCurrentFrameId() => Player is { } player ? new FrameId(player.getCurrentStateName(), player.getCurRenderTime()) : null;

    public void hurtFly(Fix64 hitx, Fix64 hity, bool showBeHit) => _hurtFlyRender.hurtFly(hitx, hity, showBeHit);

    public void hurtAnimate() => _hurtFlyRender.hurtAnimate();

    public void hurtDown() => _hurtFlyRender.hurtDown();

    public bool hasHurtAnimate() => _hurtFlyRender.hasHurtAnimate();

    public bool hasHurtFlyAnimate() => _hurtFlyRender.hasHurtFlyAnimate();

    /// <summary>Runs the first property events of a clip that has just started, ahead of its first frame.</summary>
    public void doNextAnimateEventsNow()
    {
        if (Player is not { justStartPlay: true } player || player.getCurrentPlayParam() is not { stateName: { } state } play) return;
        player.justStartPlay = false;
        Fix64 start = play.runParam.startTime;
        _fighter.assetSprite?.FighterEventSysManager?.DoPropertyEvents(state, start, start + GameUtils.fixDeltaTime);
    }

    public override object? getSyncData() => FighterMcCtrlSyncData.Of(_fighter.assetSprite);

    public override void updateSyncData(object? data) => (data as FighterMcCtrlSyncData)?.Restore(_fighter.assetSprite);
}

using System.Numerics;
using Yearlight.Battle.Effects;
using Yearlight.Core.Numerics;
using Yearlight.Data.Effects;
using Yearlight.Engine;
using Yearlight.Fixtures;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

public sealed class EffectTests : IDisposable
{
    private readonly WatchedView _view = new();
    private readonly HeadlessFight _fight;

    public EffectTests()
    {
        _fight = new HeadlessFight(view: _view);
        _view.Take();
    }

    private static EffectCtrl Director => EffectCtrl.I;

    public void Dispose() => _fight.Dispose();

    /// <summary>The frame in which it begins stands still from then on; the one in which it ends runs at full speed.</summary>
    [Theory]
    [InlineData(0.05f, 2)]
    [InlineData(0.1f, 4)]
    [InlineData(0.2f, 7)]
    [InlineData(0.5f, 16)]
    [InlineData(2f, 61)]
    public void A_freeze_ends_in_the_first_frame_that_reaches_its_time(float seconds, int frames)
    {
        Director.freeze(seconds);
        Assert.Equal(frames, _fight.RunUntil(() => GameUtils.gameTimeScale == Fix64.One));
    }

    [Fact]
    public void A_short_freeze_inside_a_long_one_ends_nothing()
    {
        Director.freeze(0.5f);
        Director.freeze(0.05f);
        Assert.Equal(16, _fight.RunUntil(() => GameUtils.gameTimeScale == Fix64.One));
    }

    [Fact]
    public void Slow_motion_waits_for_a_freeze_and_then_takes_its_own_time()
    {
        Director.slowDown(0.1f, 0.5f);
        Director.freeze(0.1f);
        Assert.Equal(4, _fight.RunUntil(() => GameUtils.gameTimeScale > Fix64.Zero));
        Assert.Equal(1, _fight.RunUntil(() => GameUtils.gameTimeScale == Fix64.Half));
        Assert.InRange(_fight.RunUntil(() => GameUtils.gameTimeScale == Fix64.One), 2, 4);
    }

    /// <summary>Two machines that show different things, or wait for the network at different moments, have to compute the same fight.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    public void Whether_a_freeze_or_a_slow_motion_writes_last_does_not_depend_on_what_is_only_seen(bool isShaken, bool isRunning)
    {
        if (isShaken) Director.startShake(ShakeStrengh.LITE, 0.1f);         // whatever ends leaves its place to the next kind
        Director.slowDown(1, 0.5f);
        for (int i = 0; i < 9; i++) Director.FixRender(isRunning);
        Director.freeze(0.1f);
        _fight.RunUntil(() => GameUtils.gameTimeScale > Fix64.Zero);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
    }

    [Fact]
    public void Time_that_the_fight_does_not_run_thaws_nothing()
    {
        Director.freeze(0.1f);
        _fight.Mode.Status = RenderStatus.NO_RUNNING;
        _fight.Run(50);
        Assert.Equal(Fix64.Zero, GameUtils.gameTimeScale);
        _fight.Mode.Status = RenderStatus.RUNNING;
        Assert.Equal(4, _fight.RunUntil(() => GameUtils.gameTimeScale == Fix64.One));
    }

    [Fact]
    public void A_second_focus_takes_over_without_a_look_back()
    {
        Director.cameraEffect(new(Data.Events.CameraEffectType.FOCUS_ONE, _fight.Left, 1));
        _fight.Run(3);
        Director.cameraEffect(new(Data.Events.CameraEffectType.FOCUS_ONE, _fight.Right, 0.1f));
        Assert.Equal("camera FOCUS_ONE, camera FOCUS_ONE", _view.Take());
        _fight.Run(4);
        Assert.Equal("camera FOCUS_RESUME", _view.Take());
    }

    /// <summary>A freeze decides the fight, so all players have to drop the same ones, whatever they want to see.</summary>
    [Theory]
    [InlineData(EffectRunType.HIT, 0.9f, 0, false, false)]
    [InlineData(EffectRunType.HIT, 1f, 0, true, true)]
    [InlineData(EffectRunType.HIT, 0f, 1, false, false)]
    [InlineData(EffectRunType.HIT, 0f, 2, false, true)]
    [InlineData(EffectRunType.HIT, 0f, 4, true, true)]
    [InlineData(EffectRunType.DEFENSE, 0f, 0, false, false)]
    [InlineData(EffectRunType.NORMAL, 0f, 0, true, true)]
    public void A_hit_that_repeats_at_one_spot_freezes_later_than_it_shows(EffectRunType role, float away, int framesLater, bool freezes, bool shows)
    {
        Assert.Equal(0.05f, Engine.Models.GlobalModel.I.gameSettingModel.sameEffectGap);
        EffectParam effect = new() { shake = ShakeStrengh.LITE, freeze = 0.01f };
        Director.doEffect(role, effect, Vector3.Zero, 1, null, -1);
        _fight.Run(framesLater);
        Director.resumeFreeze();
        _view.Take();
        Director.doEffect(role, effect, new Vector3(away, 0, 0), 1, null, -1);
        Assert.Equal((freezes, shows), (GameUtils.gameTimeScale == Fix64.Zero, _view.Take() == "hit LITE"));
    }

    [Fact]
    public void An_ended_effect_runs_out_and_comes_back_whole()
    {
        EffectParam aura = new() { prefab = Looping(), holdTime = 0 };
        Director.doEffectBuff(aura, _fight.Left, 1);
        Director.doEffectBuff(aura, _fight.Left, 1);
        EffectMain worn = Assert.Single(Director.EffectMainManager.GetAllEffects());
        LoopingPicture picture = worn.Owner.Get<LoopingPicture>()!;

        Director.endEffect(EffectRunType.BUFF, _fight.Left);
        Director.endEffect(EffectRunType.BUFF, _fight.Left);
        Assert.False(picture.Loops);
        _fight.RunSteps(30);
        Assert.True(worn.Owner.ActiveSelf, "it runs out for a second");
        _fight.RunSteps(2);
        Assert.False(worn.Owner.ActiveSelf);
        Assert.True(picture.Loops);

        Director.doEffectBuff(aura, _fight.Right, -1);
        Assert.Same(worn, Assert.Single(Director.EffectMainManager.GetAllEffects()));
        _fight.RunSteps(60);
        Assert.True(worn.Owner.ActiveSelf, "what was to be released in its first life stays in its second");
    }

    [Fact]
    public void A_new_background_first_shows_the_stage_and_then_hides_it()
    {
        EffectParam background = new() { prefab = Looping(), isBackGround = true, holdTime = 0 };
        Director.doEffect(EffectRunType.NORMAL, background);
        Assert.Equal("hide All", _view.Take());
        Director.doEffect(EffectRunType.NORMAL, background.Clone());
        Assert.Equal("hide UNSET, hide All", _view.Take());
        Director.clearAllEffects();
        Assert.Equal("hide UNSET", _view.Take());
        Assert.Empty(GameHost().World.FindAll<LoopingPicture>());
    }

    /// <summary>Garbage in a logic frame becomes a stutter later.</summary>
    [Fact]
    public void Walking_fighters_and_effects_make_no_garbage()
    {
        using HeadlessFight fight = new();
        EffectParam spark = new() { prefab = Looping(), material = new Platform.Drawing.Material("flash"), holdTime = 0.2f, freeze = 0.03f, slowDown = 0.1f };
        long Walk(int frames)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int frame = 0; frame < frames; frame++)
            {
                if (frame % 10 == 0) Director.doEffect(EffectRunType.HIT, spark, new Vector3(frame % 7, 1, 0), 1, fight.Right, -1);
                fight.RunSteps(1);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        fight.Hold("D").HoldRight("D");
        Walk(400);
        Assert.Equal(0, Walk(600));
    }

    public enum Interruption { Hurt, Killed, Removed, Idle, Replaced, FightStarts }

    /// <summary>Whoever stops the world starts it again, also when he can no longer do it himself.</summary>
    [Theory]
    [CombinatorialPairs(typeof(Interruption))]
    public void The_fight_is_never_left_frozen(string performance, Interruption interruption)
    {
        var performer = _fight.Left;
        switch (performance)
        {
            case "super": Director.bisha(performer, true); break;
            case "transformation": Director.startVaitor(performer); break;
            case "ghost": Director.ghostStep(performer); break;
        }
        _fight.Run(5);
        Assert.Equal(Fix64.Zero, GameUtils.gameTimeScale);

        switch (interruption)
        {
            case Interruption.Hurt: Director.hitEffect(new Fighters.Combat.HitVO(), Vector3.Zero, performer); break;
            case Interruption.Killed: performer.onDie(); break;
            case Interruption.Removed: performer.RemoveSelf(); break;
            case Interruption.Idle: performer.idle(); break;
            case Interruption.Replaced: GameCtrl.I.switchFighter(performer, performer.param!, true); break;
            case Interruption.FightStarts: Director.clearAllEffects(); break;
        }
        _fight.Run(2);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
        Assert.Equal(Fix64.One, GameUtils.getGameSpriteTimeScale(_fight.Right));
    }

    [Fact]
    public void Two_super_moves_at_once_both_end()
    {
        Director.bisha(_fight.Left, true);
        Director.bisha(_fight.Right, false);
        _fight.Run(3);
        Director.endBisha(_fight.Left);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
        Director.endBisha(_fight.Right);
        _fight.Run(2);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
    }

    private static Platform.GameHost GameHost() => Platform.GameHost.I;

    private static Template Looping() => new("picture", static () => new SceneObject("picture", new LoopingPicture()));

    /// <summary>Loops for a second at a time.</summary>
    private sealed class LoopingPicture : Platform.Drawing.TimedRenderer
    {
        public LoopingPicture() => Loops = true;

        public override float Duration => 1;

        protected override void Paint(Platform.Drawing.Painting.Brush brush) { }
    }
}

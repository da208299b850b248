using Yearlight.Battle.Clips;
using Yearlight.Core.Numerics;
using Yearlight.Engine;
using Yearlight.Platform.Clips;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly GameRenderMC _player = new(Made(new Animator([new Still("idle", 1), new Still("hit", 0.5f)])));
    private int _finished;

    public void Dispose() => GameUtils.Reset();

    [Theory]
    [InlineData(true, 31, 31 * 3)]
    [InlineData(false, 31, 31)]
    public void A_clip_of_one_second_takes_31_frames_and_then_loops_or_ends(bool loops, int frames, int stepsOfThreeTurns)
    {
        _player.play("idle", loops, () => _finished++);
        int steps = 0;
        for (int frame = 1; frame <= frames * 3; frame++)
        {
            if (_player.Render() is not { } window) continue;
            steps++;
            Assert.Equal(frame % frames == 0, window.isEndFrame);
            if (window.isEndFrame) Assert.Equal(Fix64.One, window.endTime);
            _player.RenderAfter();
        }
        Assert.Equal((stepsOfThreeTurns, loops ? 0 : 1), (steps, _finished));
    }

    [Fact]
    public void Windows_join_without_gap_and_rest_while_the_fight_is_frozen()
    {
        _player.play("idle", false, null);
        Fix64 last = Fix64.Zero;
        for (int frame = 0; frame < 20; frame++)
        {
            GameUtils.gameTimeScale = frame % 3 == 1 ? Fix64.Zero : Fix64.Half;
            if (_player.Render() is not { } window)
            {
                Assert.Equal(1, frame % 3);
                continue;
            }
            Assert.Equal(last, window.startTime);
            last = window.endTime;
            _player.RenderAfter();
        }
    }

    [Fact]
    public void The_same_request_does_not_start_again_unless_it_is_forced()
    {
        _player.play(PlayParam.Create("idle", true, true));
        Run(5);
        _player.play(PlayParam.Create("idle", true, true));
        Assert.Equal(GameUtils.fixDeltaTime * new Fix64(5), _player.getCurRenderTime());

        PlayParam forced = PlayParam.Create("idle", true, true, 3);
        forced.forcePlay = true;
        _player.play(forced);
        Assert.Equal(new Fix64(3) / new Fix64(30), _player.getCurRenderTime());
    }

    [Theory]
    [InlineData("nobody")]
    [InlineData("")]
    public void A_clip_that_is_not_there_changes_nothing(string name)
    {
        _player.play("idle", true, null);
        Run(2);
        _player.play(PlayParam.Create(name));
        Assert.Equal("idle", _player.getCurrentClipName());
        Assert.Equal("idle", _player.getCurrentStateName());
    }

    /// <summary>The finish callback of a play that is put back must not be lost or called for the next one.</summary>
    [Fact]
    public void The_end_of_one_clip_can_start_the_next()
    {
        _player.play("hit", false, () => _player.play("idle", true, null));
        Run(16);
        Assert.Equal("idle", _player.getCurrentClipName());
        Assert.False(_player.isPlayFinish);
        Assert.Equal(Fix64.Zero, _player.getCurRenderTime());
    }

    [Fact]
    public void A_timed_stop_holds_the_clip_and_the_frame_that_ends_it_already_moves()
    {
        _player.play("idle", true, null);
        _player.stopCurrentAnimate(new Fix64(0.1f));
        Assert.Equal([null, null, null, "idle"], Enumerable.Range(0, 4).Select(_ => _player.Render()?.clipName));
        Assert.Equal(GameUtils.fixDeltaTime, _player.getCurRenderTime());
    }

    [Fact]
    public void Frames_are_numbers_digits_or_labels_and_unknown_labels_mean_the_whole_clip()
    {
        _player.frameLabels = (clip, label) => clip == "idle" && label == "open" ? new Fix64(0.4f) : Fix64.M1;
        _player.play(PlayParam.Create("idle", true, false, "open", "nowhere"));
        Assert.Equal(new Fix64(0.4f), _player.getCurRenderTime());
        Assert.Equal(19, StepsToEnd());
        Assert.Equal(_player.frameToTime(12), _player.frameToTime("12"));
        Assert.Equal(Fix64.Zero, _player.frameToTime("-12"));
    }

    /// <summary>A marker of the frame at which a play starts belongs to it: as a float it could lie a hair before.</summary>
    [Fact]
    public void No_marker_lies_before_the_start_of_its_own_frame()
    {
        for (int frame = 0; frame < 400; frame++)
            Assert.True((Fix64)ClipTime.OfFrame(frame, 30) >= new Fix64(frame) / new Fix64(30), $"frame {frame}");
    }

    [Fact]
    public void A_snapshot_can_be_restored_twice()
    {
        _player.play("idle", true, null);
        Run(4);
        GameRenderMCSyncData snapshot = _player.GetSyncData();
        for (int turn = 0; turn < 2; turn++)
        {
            Run(9);
            _player.UpdateBySyncData(snapshot);
            Assert.Equal(GameUtils.fixDeltaTime * new Fix64(4), _player.getCurRenderTime());
            Assert.NotSame(snapshot.PlayParam, _player.getCurrentPlayParam());
            Assert.Equal("idle", snapshot.PlayParam!.stateName);
        }
    }

    private static Animator Made(Animator animator)
    {
        _ = new SceneObject("body", animator);
        return animator;
    }

    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            if (_player.Render() != null) _player.RenderAfter();
    }

    private int StepsToEnd()
    {
        for (int steps = 1; steps < 100; steps++)
            if (_player.Render() is { isEndFrame: true }) return steps;
        return -1;
    }

    private sealed class Still(string name, float length) : Clip(name, 30, length)
    {
        public override void Sample(SceneObject target, float time) { }
    }
}

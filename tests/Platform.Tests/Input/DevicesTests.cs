using System.Numerics;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Input;

public sealed class DevicesTests : IDisposable
{
    private readonly HeadlessGame _game = new();
    private readonly Watcher _watcher = new();

    public DevicesTests() => _game.Host.World.Add(new SceneObject("watcher", _watcher));

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1.0 / 144)]
    [InlineData(1.0 / 60)]
    [InlineData(0.033)]
    [InlineData(0.1)]
    public void A_tap_reaches_one_whole_frame_and_exactly_one_fixed_step_at_every_display_rate(double frame)
    {
        _game.RunFrames(3, frame);
        _watcher.Clear();

        _game.Devices.Tap(Key.J);
        _game.RunFrames(12, frame);

        Assert.Equal(1, _watcher.FrameEdges);
        Assert.Equal(1, _watcher.StepEdges);
        Assert.Equal(1, _watcher.FramesHeld);
        Assert.True(_watcher.StepsHeld >= 1);
    }

    [Fact]
    public void A_held_key_is_seen_by_every_step_until_it_is_released()
    {
        _game.Devices.Press(Key.J);
        _game.RunSteps(5);
        _game.Devices.Release(Key.J);
        _game.RunSteps(5);

        Assert.Equal((5, 1, 1), (_watcher.StepsHeld, _watcher.StepEdges, _watcher.StepReleases));
    }

    [Fact]
    public void A_pad_that_is_plugged_in_again_is_the_same_and_keeps_its_place()
    {
        Pad first = _game.Devices.PlugIn("first"), second = _game.Devices.PlugIn("second");
        first.Find("buttonSouth")!.Feed(true);
        _game.RunFrames(1);

        _game.Devices.PullOut(first);
        _game.RunFrames(1);
        Assert.Equal([second], _game.Devices.Pads);
        Assert.False(first.Find("buttonSouth")!.IsDown);

        _game.Devices.PlugIn(first);
        Assert.Equal([first, second], _game.Devices.Pads);
    }

    [Fact]
    public void A_finger_shows_its_touch_its_way_and_its_leaving_even_when_all_happened_at_once()
    {
        TouchScreen touch = _game.Devices.Touch;
        touch.Press(7, new Vector2(10, 10));
        touch.Move(7, new Vector2(15, 10));
        touch.Lift(7);

        _game.RunFrames(1);
        Assert.Equal((true, false, new Vector2(15, 10)), (touch.Points[0].WentDown, touch.Points[0].WentUp, touch.Points[0].Position));
        _game.RunFrames(1);
        Assert.True(touch.Points[0].WentUp);
        _game.RunFrames(1);
        Assert.Empty(touch.Points);
    }

    private sealed class Watcher : Component
    {
        private static Control J => GameHost.I.Get<IDevices>().Keyboard[Key.J];

        public int StepEdges, StepReleases, StepsHeld, FrameEdges, FramesHeld;

        public void Clear() => StepEdges = StepReleases = StepsHeld = FrameEdges = FramesHeld = 0;

        protected override void FixedStep()
        {
            StepEdges += J.WentDown ? 1 : 0;
            StepReleases += J.WentUp ? 1 : 0;
            StepsHeld += J.IsDown ? 1 : 0;
        }

        protected override void DisplayFrame()
        {
            FrameEdges += J.WentDown ? 1 : 0;
            FramesHeld += J.IsDown ? 1 : 0;
        }
    }
}

using System.Text.Json;
using Yearlight.Platform.Headless;

namespace Yearlight.Platform.Input;

public sealed class ActionTests : IDisposable
{
    private readonly HeadlessGame _game = new();
    private readonly InputActionMap _keys;
    private readonly InputActionMap _pad;

    public ActionTests()
    {
        var set = new InputActionSet(_game.Devices);
        _keys = set.Add("P1").Add("J", "<Keyboard>/j", "<Keyboard>/numpad1").Add("K", "<Keyboard>/k");
        _pad = set.Add("P1_PAD").Add("K", "<Gamepad>/buttonSouth").Add("W", "<Gamepad>/dpad/up", "<Gamepad>/leftStick/up");
        _keys.IsEnabled = _pad.IsEnabled = true;
    }

    private InputAction J => _keys.Find("J")!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void An_action_follows_its_bindings_its_overrides_and_its_switches()
    {
        _game.Devices.Press(Key.Numpad1);
        _game.RunFrames(1);
        Assert.True(J.IsPressed);

        J.Bindings[1].OverridePath = "<Keyboard>/f";
        Assert.False(J.IsPressed);

        _game.Devices.Press(Key.F);
        _game.RunFrames(1);
        Assert.True(J.IsPressed);

        _keys.IsEnabled = false;
        Assert.False(J.IsPressed);
    }

    [Fact]
    public void A_map_listens_to_the_pads_it_is_restricted_to_also_after_they_came_back()
    {
        Pad mine = _game.Devices.PlugIn(), other = _game.Devices.PlugIn();
        _pad.Devices = [mine];

        other.FeedStick("leftStick", 0, 1);
        _game.RunFrames(1);
        Assert.False(_pad.Find("W")!.IsPressed);

        _game.Devices.PullOut(mine);
        _game.RunFrames(1);
        _game.Devices.PlugIn(mine);
        mine.FeedStick("leftStick", 0, 1);
        _game.RunFrames(1);
        Assert.True(_pad.Find("W")!.IsPressed);
    }

    [Fact]
    public void Overrides_travel_as_text_and_an_unreadable_text_changes_nothing()
    {
        J.Bindings[1].OverridePath = "<Keyboard>/upArrow";
        string saved = _keys.SaveOverrides();
        _keys.RemoveOverrides();
        _keys.Find("K")!.Bindings[0].OverridePath = "<Keyboard>/x";

        Assert.ThrowsAny<JsonException>(() => _keys.LoadOverrides("{\"J\": 5"));
        Assert.Equal("<Keyboard>/x", _keys.Find("K")!.Bindings[0].OverridePath);

        _keys.LoadOverrides(saved);
        Assert.Equal([null, "<Keyboard>/upArrow"], J.Bindings.Select(binding => binding.OverridePath));
        Assert.Null(_keys.Find("K")!.Bindings[0].OverridePath);
    }

    [Fact]
    public void Rebinding_skips_held_and_excluded_controls_and_decides_after_the_wait()
    {
        _game.Devices.Press(Key.Enter);
        _game.RunFrames(1);
        int completed = 0;
        new Rebinding(J).Excluding("<Keyboard>/escape").Excluding("<Gamepad>").WaitingForBetterMatch(0.1).OnComplete(() => completed++).Start();

        _game.Devices.Press(Key.Escape);
        _game.Devices.PlugIn().Find("buttonSouth")!.Feed(true);
        _game.RunFrames(20);
        Assert.Equal(0, completed);

        _game.Devices.Press(Key.F);
        _game.RunFrames(3);
        Assert.Equal(0, completed);
        _game.RunFrames(10);
        Assert.Equal((1, "<Keyboard>/f"), (completed, J.Bindings[0].OverridePath));
    }

    [Fact]
    public void A_cancelled_rebinding_changes_nothing_and_says_so_once()
    {
        int cancelled = 0;
        Rebinding rebinding = new Rebinding(J).OnCancel(() => cancelled++).Start();
        rebinding.Cancel();
        rebinding.Cancel();
        _game.Devices.Press(Key.F);
        _game.RunFrames(2);

        Assert.Equal((1, null), (cancelled, J.Bindings[0].OverridePath));
    }
}

using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;
using Yearlight.Input.Bindings;
using Yearlight.Input.Menus;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;

namespace Yearlight.Input;

public sealed class BindingTests : InputFixture
{
    [Theory]
    [InlineData("<Keyboard>/numpad5", "Num5")]
    [InlineData("<Gamepad>/buttonSouth", "A")]
    [InlineData("<Keyboard>/j", "J")]
    [InlineData("<Gamepad>/dpad/up", "D-Pad 上")]
    [InlineData("<Keyboard>/a;<Keyboard>/leftArrow", "A / 左")]
    [InlineData("", "N/A")]
    public void Controls_are_shown_as_players_call_them(string path, string shown) => Assert.Equal(shown, InputNsUtil.GetInputName(path));

    [Fact]
    public void An_empty_entry_leaves_its_binding_alone()
    {
        InputAction attack = Manager.getInputActionMap("P2")!.Find("J")!;
        InputNsUtil.OverrideInputPath(attack, ";<Keyboard>/k;<Keyboard>/x");
        Assert.Equal(";<Keyboard>/k", InputNsUtil.GetInputPath(attack));
        Assert.Equal("<Keyboard>/numpad1", attack.Bindings[0].EffectivePath);
    }

    [Fact]
    public void The_players_settings_bind_keys_and_buttons()
    {
        GlobalModel.I.gameSettingModel.InitDefault();
        GlobalModel.I.gameSettingModel.P1Input.keySet.attack = "<Keyboard>/f";
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);

        var keyboard = new KeyboardInput(1);
        Devices.Press(Key.F);
        Game.RunFrames(1);
        Assert.Equal("<Keyboard>/f;", InputNsUtil.GetInputPath(Manager.getInputActionMap("P1")!.Find("J")!));
        Assert.True(keyboard.Asks(Yearlight.Input.InputQuery.attack));
    }

    [Fact]
    public void The_device_used_last_is_known_for_five_minutes()
    {
        Assert.Equal(InputNSManager.InputDeviceType.None, Manager.getInputDeviceType());
        var menu = new MenuInput(null, 1);
        Devices.Press(Key.J);
        Game.RunFrames(1);
        menu.Confirm();
        Assert.Equal(InputNSManager.InputDeviceType.Keyboard, Manager.getInputDeviceType());
        Game.RunFrames(1, 301);
        Assert.Equal(InputNSManager.InputDeviceType.None, Manager.getInputDeviceType());
    }

    [Fact]
    public void Each_player_has_a_pad_of_his_own()
    {
        Pad first = Devices.PlugIn(), second = Devices.PlugIn();
        Game.RunFrames(1);
        MenuInput one = new(null, 1), two = new(null, 2);
        second.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Equal((false, true), (one.Confirm(), two.Confirm()));

        Devices.PullOut(first);
        Game.RunFrames(1);
        Pad spare = Devices.PlugIn();
        Game.RunFrames(1);
        spare.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.True(one.Confirm());
    }

    [Fact]
    public void The_last_pad_is_player_1s_alone_after_a_fight_and_the_next_one_player_2s()
    {
        Pad first = Devices.PlugIn(), left = Devices.PlugIn();
        Game.RunFrames(1);
        MenuInput one = new(null, 1), two = new(null, 2);
        Devices.PullOut(first);
        Game.RunFrames(1);
        Assert.False(new GamepadInput(1).Skip());      // a fight gives player 1 the pad that is left
        left.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Equal((true, false), (one.Confirm(), two.Confirm()));

        Pad spare = Devices.PlugIn();
        Game.RunFrames(1);
        spare.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.True(two.Confirm());
    }
}

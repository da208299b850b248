using Yearlight.Battle;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;
using static Yearlight.Input.InputQuery;

namespace Yearlight.Input;

public sealed class SourceTests : InputFixture
{
    private static readonly string[] PadButtons =
        ["dpad/up", "dpad/down", "dpad/left", "dpad/right", "buttonWest", "buttonSouth", "buttonEast", "buttonNorth", "rightShoulder", "leftShoulder", "rightTrigger"];

    /// <summary>Where devices differ, and the combinations that exclude each other.</summary>
    [Theory]
    [InlineData("JK", new InputQuery[] { attackAir }, new[] { jump, attackAir }, new[] { zeltor, attackAir })]
    [InlineData("JKW", new[] { moveUp, attackAir }, new[] { moveUp, attackAir }, new[] { zeltorW, moveUp, attackAir })]
    [InlineData("P", new[] { zeltor }, new[] { zeltor }, new InputQuery[0])]
    [InlineData("PS", new[] { zeltorS, defense, moveDown }, new[] { zeltorS, defense, moveDown }, new[] { defense, moveDown })]
    [InlineData("LS", new[] { ghostDash, ghostDashDown, fastStand, defense, moveDown }, new[] { ghostDash, ghostDashDown, fastStand, defense, moveDown },
        new[] { ghostDash, ghostDashDown, fastStand, defense, moveDown })]
    [InlineData("JA", new[] { attack, attackAir, throw1, moveLeft }, new[] { attack, attackAir, throw1, moveLeft }, new[] { attack, attackAir, throw1, moveLeft })]
    [InlineData("SJ", new[] { skill1, attackAir, defense, moveDown }, new[] { skill1, attackAir, defense, moveDown }, new[] { skill1, attackAir, defense, moveDown })]
    public void Held_keys_ask_for_exactly_these_orders(string keys, InputQuery[] keyboard, InputQuery[] pad, InputQuery[] online)
    {
        Pad device = Devices.PlugIn();
        IInput[] sources = [new KeyboardInput(1), new GamepadInput(1), new OLInput()];
        foreach (char key in keys)
        {
            Devices.Press(Enum.Parse<Key>(key.ToString()));
            device.Find(PadButtons[(int)Enum.Parse<FighterKey>(key.ToString())])!.Feed(true);
        }
        ((OLInput)sources[2]).setInputData((short)(keys.Sum(key => 1 << (int)Enum.Parse<FighterKey>(key.ToString())) & 1023));
        Game.RunFrames(1);

        Assert.Equal(keyboard.Order(), AllAsked(sources[0]));
        Assert.Equal(pad.Order(), AllAsked(sources[1]));
        Assert.Equal(online.Order(), AllAsked(sources[2]));
    }

    [Fact]
    public void Two_players_at_one_keyboard_do_not_disturb_each_other()
    {
        KeyboardInput first = new(1), second = new(2);
        Devices.Press(Key.A, Key.J, Key.RightArrow, Key.Numpad2);
        Game.RunFrames(1);
        Assert.Equal([moveLeft, attack, attackAir, throw1], AllAsked(first));
        Assert.Equal([moveRight, jump], AllAsked(second));
    }

    [Fact]
    public void A_pad_that_is_plugged_in_during_a_fight_steers_at_once()
    {
        GamepadInput gamepad = new(1);
        Pad pad = Devices.PlugIn();
        Game.RunFrames(1);
        gamepad.render();
        pad.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Contains(jump, AllAsked(gamepad));
    }

    [Fact]
    public void Whoever_has_taken_another_pad_in_the_menu_fights_with_it()
    {
        Pad lost = Devices.PlugIn();
        Devices.PlugIn();
        Game.RunFrames(1);
        Devices.PullOut(lost);
        Pad next = Devices.PlugIn();
        Game.RunFrames(1);
        GamepadInput first = new(1), second = new(2);
        next.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Equal((true, false), (first.jump(), second.jump()));
    }

    [Fact]
    public void A_pad_that_comes_back_during_a_fight_is_for_the_player_without_one()
    {
        Pad lost = Devices.PlugIn(), left = Devices.PlugIn();
        Game.RunFrames(1);
        Devices.PullOut(lost);
        GamepadInput first = new(1), second = new(2);
        Devices.PlugIn(lost);
        Game.RunFrames(1);
        second.render();
        left.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Equal((true, false), (first.jump(), second.jump()));
    }

    [Fact]
    public void Without_control_nothing_is_asked_but_a_sequence_can_be_skipped()
    {
        Pad pad = Devices.PlugIn();
        KeyboardInput keyboard = new(1);
        GamepadInput gamepad = new(1);
        GameCtrl.GLOBAL_CONTROL_ABLE = false;
        Devices.Press(Key.J, Key.Escape);
        pad.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);

        Assert.Empty(AllAsked(keyboard).Concat(AllAsked(gamepad)));
        Assert.Equal(default, keyboard.getCurrentKeyState());
        Assert.True(keyboard.Skip() && gamepad.Skip());
        GameCtrl.GLOBAL_CONTROL_ABLE = true;
        Assert.True(keyboard.pause());
    }

    [Fact]
    public void A_pulled_pad_answers_again_when_it_is_back_and_a_missing_one_never_does()
    {
        Pad pad = Devices.PlugIn();
        GamepadInput first = new(1), second = new(2);
        Devices.PullOut(pad);
        Game.RunFrames(1);
        Devices.PlugIn(pad);
        pad.Find("buttonWest")!.Feed(true);
        Game.RunFrames(1);

        Assert.True(first.attack());
        Assert.Empty(AllAsked(second));
    }

    [Theory]
    [InlineData(ShakeStrengh.MEDIUM, 0.4f, 0.11)]
    [InlineData(ShakeStrengh.HEAVY, 0.8f, 0.33)]
    public void A_shake_turns_the_motors_for_its_time(ShakeStrengh strength, float low, double seconds)
    {
        Pad pad = Devices.PlugIn();
        GamepadInput gamepad = new(1);
        gamepad.Shake(strength);
        Assert.Equal(low, pad.LowMotor);
        Game.RunFrames(1, seconds - 0.05);
        Game.RunFrames(1, 0.06);
        for (int i = 0; i < 4; i++) Game.RunFrames(1, 0.1);
        Assert.Equal(0, pad.LowMotor);

        Manager.Rumble.shakeEnable = false;
        gamepad.Shake(strength);
        Assert.Equal(0, pad.LowMotor);
    }

    [Fact]
    public void Online_keys_hold_from_their_frame_to_the_next()
    {
        var online = new OLInput();
        Assert.False(online.IsHold(FighterHoldInputType.UNSET));
        online.setInputData(1 << (int)FighterKey.L);
        Assert.True(online.dash() && online.IsHold(FighterHoldInputType.L) && !online.IsHold(FighterHoldInputType.L | FighterHoldInputType.W));
        online.clearInputData();
        Assert.Empty(AllAsked(online));
        Assert.True(online.IsHold(FighterHoldInputType.UNSET));
    }

    [Fact]
    public void The_computers_flags_stay_until_released_and_are_not_written_without_control()
    {
        var computer = new AIInput();
        computer.setInput(AIInput.InputType.JUMP, true);
        Assert.Equal([moveUp, jump], AllAsked(computer));
        Assert.True(computer.IsHold(FighterHoldInputType.W | FighterHoldInputType.K));

        GameCtrl.GLOBAL_CONTROL_ABLE = false;
        computer.setInput(AIInput.InputType.Attack, true);
        Assert.Empty(AllAsked(computer));
        GameCtrl.GLOBAL_CONTROL_ABLE = true;
        Assert.Equal([moveUp, jump], AllAsked(computer));
    }

    private static IEnumerable<InputQuery> AllAsked(IInput input) => Enum.GetValues<InputQuery>().Where(input.Asks);
}

using Yearlight.Fixtures;
using Yearlight.Input.Bindings;
using Yearlight.Input.Menus;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;

namespace Yearlight.Input;

public sealed class MenuInputTests : InputFixture
{
    private readonly MenuInput _menu;

    public MenuInputTests() => _menu = new MenuInput(null, 1);

    [Fact]
    public void A_press_answers_once_and_a_second_one_again()
    {
        Devices.Press(Key.D);
        Assert.Equal([true, false, false], Poll(3, _menu.Right));
        Devices.Release(Key.D);
        Game.RunFrames(1);
        Devices.Press(Key.D);
        Assert.Equal([true, false], Poll(2, _menu.Right));
    }

    [Fact]
    public void The_screen_below_a_dialog_answers_again_after_it_but_not_to_the_press_that_closed_it()
    {
        var dialog = new MenuInput(null, 1);
        dialog.OnlyOneEnable();
        Devices.Press(Key.J);
        Game.RunFrames(1);
        Assert.Equal((false, true), (_menu.Confirm(), dialog.Confirm()));

        dialog.enable = false;
        Assert.Equal([false, false], Poll(2, _menu.Confirm));
        Devices.Release(Key.J);
        Game.RunFrames(1);
        Devices.Press(Key.J);
        Assert.Equal([true], Poll(1, _menu.Confirm));
    }

    [Fact]
    public void What_was_held_in_the_fight_does_not_answer_the_dialog_that_opens_or_opens_again()
    {
        Devices.Press(Key.J, Key.Escape);
        Game.RunFrames(1);
        var dialog = new MenuInput(null, 1);
        Assert.Equal([false, false], Poll(2, () => dialog.Confirm() || dialog.Exit()));

        Devices.Release(Key.J, Key.Escape);
        Assert.Equal([false], Poll(1, () => dialog.Confirm() || dialog.Exit()));
        dialog.enable = false;
        Devices.Press(Key.J, Key.Escape);
        Game.RunFrames(2);
        dialog.enable = true;
        Assert.Equal([false, false], Poll(2, () => dialog.Confirm() || dialog.Exit()));
    }

    [Fact]
    public void The_press_that_closes_a_pause_is_no_blow_but_who_walks_walks_on()
    {
        var fighter = new KeyboardInput(1);
        Devices.Press(Key.D, Key.J);
        Game.RunFrames(1);
        _menu.SpendAnswer();
        Game.RunFrames(1);
        Assert.Equal((false, true), (fighter.Asks(InputQuery.attackAir), fighter.Asks(InputQuery.moveRight)));

        Devices.Release(Key.J);
        Game.RunFrames(1);
        Devices.Press(Key.J);
        Game.RunFrames(1);
        Assert.True(fighter.Asks(InputQuery.attackAir));
    }

    [Fact]
    public void On_a_pad_the_lower_button_confirms_and_the_side_buttons_cancel()
    {
        Pad pad = Devices.PlugIn();
        Game.RunFrames(1);
        pad.Find("buttonSouth")!.Feed(true);
        Game.RunFrames(1);
        Assert.Equal((true, false), (_menu.Confirm(), _menu.Cancel()));
        pad.Find("buttonWest")!.Feed(true);
        Game.RunFrames(1);
        Assert.True(_menu.Cancel());
        pad.Find("buttonEast")!.Feed(true);
        Game.RunFrames(1);
        Assert.True(_menu.Cancel());
    }

    [Fact]
    public void Player_2_answers_with_his_own_keys_only_what_both_are_asked()
    {
        var shared = new MenuInput(null, 1);
        shared.ShareWithPlayer2();
        Devices.Press(Key.Numpad1, Key.Numpad2);
        Game.RunFrames(1);
        Assert.Equal((false, false), (_menu.Confirm(), _menu.Cancel()));
        Assert.Equal((true, true), (shared.Confirm(), shared.Cancel()));
    }

    [Theory]
    [InlineData(Key.Numpad2, "numpad2")]
    [InlineData(Key.RightArrow, "rightArrow")]
    public void A_key_that_player_1_has_bound_to_his_attack_only_confirms(Key key, string name)
    {
        InputNsUtil.OverrideInputPath(Manager.getKeyInputActionMapByPlayer(1)!.Find("J"), $"<Keyboard>/{name}");
        _menu.ShareWithPlayer2();
        Devices.Press(key);
        Game.RunFrames(1);
        Assert.Equal((true, false, false), (_menu.Confirm(), _menu.Cancel(), _menu.Right()));
    }

    [Fact]
    public void The_arrows_steer_player_1_until_player_2_has_a_menu_of_his_own()
    {
        Devices.Press(Key.RightArrow);
        Assert.Equal([true], Poll(1, _menu.Right));

        var second = new MenuInput(null, 2);
        second.Right();
        Devices.Release(Key.RightArrow);
        Game.RunFrames(1);
        second.Right();
        Devices.Press(Key.RightArrow);
        Game.RunFrames(1);
        Assert.Equal((true, false), (second.Right(), _menu.Right()));
    }

    [Fact]
    public void While_the_player_types_letters_steer_nothing_but_Escape_does()
    {
        Devices.Text.IsWanted = true;
        Devices.Press(Key.J, Key.D, Key.Escape);
        Game.RunFrames(1);
        Assert.Equal((false, false, true), (_menu.Confirm(), _menu.Right(), _menu.Exit()));
        Devices.Text.IsWanted = false;
        Game.RunFrames(1);
        Assert.False(_menu.Confirm());
    }

    private IEnumerable<bool> Poll(int frames, Func<bool> question)
    {
        List<bool> answers = [];
        for (int i = 0; i < frames; i++)
        {
            Game.RunFrames(1);
            answers.Add(question());
        }
        return answers;
    }
}

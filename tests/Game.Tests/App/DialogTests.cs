using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Stages;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Ui.Pause;
using Yearlight.Ui.Settings;

namespace Yearlight.App;

public sealed class DialogTests : IDisposable
{
    private readonly KitFixture _kit = new();
    private readonly List<string> _said = [];

    [Fact]
    public void Questions_that_wait_open_newest_first()
    {
        foreach (string name in (string[])["A", "B", "C", "D"]) _kit.Dialogs.Confirm(name, () => _said.Add(name));
        for (int i = 0; i < 4; i++)
        {
            _kit.Wait();
            _kit.Press(Key.J);
            _kit.Wait();
        }
        Assert.Equal(["A", "D", "C", "B"], _said);
        Assert.False(_kit.Dialogs.IsShowingDialog());
    }

    [Fact]
    public void A_message_may_open_the_next_one_from_its_close_handler()
    {
        _kit.Dialogs.Alert("first", () => _kit.Dialogs.Alert("second", () => _said.Add("second closed")));
        _kit.Wait();
        _kit.Press(Key.J);
        _kit.Wait();
        AlertDialog alert = _kit.Dialogs.Find<AlertDialog>()!;
        Assert.True(alert is { ActiveSelf: true, isActive: true, param.message: "second" });
        _kit.Press(Key.J);
        _kit.Wait();
        Assert.Equal(["second closed"], _said);
        Assert.False(alert.ActiveSelf);
    }

    [Fact]
    public void A_message_that_still_shrinks_ends_with_its_own_handler_before_the_next_one_opens()
    {
        _kit.Dialogs.Alert("old", () => _said.Add("old"));
        _kit.Wait();
        _kit.Dialogs.CloseTopDialog();
        _kit.Dialogs.Alert("new", () => _said.Add("new"));
        Assert.Equal(["old"], _said);
        _kit.Wait();
        _kit.Dialogs.CloseAlert(invokeCloseHandler: false);
        _kit.Wait();
        Assert.Equal(["old"], _said);
    }

    [Fact]
    public void Letters_are_typed_into_a_prompt_and_Enter_answers_it()
    {
        _kit.Dialogs.Prompt("name?", (yes, text) => _said.Add($"{yes} {text}"));
        _kit.Wait();
        foreach (Key key in (Key[])[Key.K, Key.J])
        {
            _kit.Game.Devices.Text.Enter(key.ToString().ToLowerInvariant());
            _kit.Press(key);
        }
        Assert.True(_kit.Dialogs.IsShowingDialog());
        _kit.Press(Key.Enter);
        Assert.Equal(["True kj"], _said);
    }

    [Fact]
    public void Only_the_topmost_dialog_takes_keys_and_the_one_below_goes_on_after_it()
    {
        _kit.Dialogs.Confirm("below", () => _said.Add("below"));
        _kit.Wait();
        _kit.Dialogs.Alert("above");
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.Empty(_said);
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.Equal(["below"], _said);
    }

    [Fact]
    public void A_dialog_that_is_asked_for_again_has_the_keys_when_it_comes_to_the_front()
    {
        _kit.Dialogs.Register("pause", static () => new PauseDialog());
        DialogBase pause = _kit.Dialogs.ShowDialog("pause")!;
        _kit.Dialogs.Confirm("above", () => _said.Add("above"));
        _kit.Wait();
        _kit.Dialogs.ShowDialog(pause);
        Assert.True(pause.isActive);
        _kit.Press(Key.J);
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.Equal(["above"], _said);
    }

    [Fact]
    public void A_message_over_hidden_dialogs_covers_the_screen_until_it_is_read()
    {
        Canvas.Show(new UiNode { TakesPointer = true }.Filling().OnClick(() => _said.Add("screen")), UiOrder.Screen);
        _kit.Dialogs.Confirm("hidden", null);
        _kit.Wait();
        _kit.Dialogs.HideAllDialogs();
        _kit.Click(20, 20);
        Assert.Single(_said);
        _kit.Dialogs.Alert("above");
        _kit.Wait();
        _kit.Click(20, 20);
        Assert.Single(_said);
        _kit.Press(Key.J);
        _kit.Wait();
        _kit.Click(20, 20);
        Assert.Equal(2, _said.Count);
    }

    [Fact]
    public void Between_two_messages_the_screen_below_stays_covered()
    {
        Canvas.Show(new UiNode { TakesPointer = true }.Filling().OnClick(() => _said.Add("screen")), UiOrder.Screen);
        _kit.Dialogs.Alert("first");
        _kit.Dialogs.Alert("second", () => _said.Add("second"));
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.True(_kit.Dialogs.IsShowingDialog());
        _kit.Click(20, 20);
        Assert.Empty(_said);
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.False(_kit.Dialogs.IsShowingDialog());
        _kit.Wait();
        Assert.Equal(["second"], _said);
    }

    [Fact]
    public void A_screen_that_ends_between_two_questions_leaves_the_next_one_uncovered()
    {
        _kit.Dialogs.Confirm("first", null);
        _kit.Dialogs.Confirm("second", null);
        _kit.Wait();
        _kit.Press(Key.J);
        _kit.Dialogs.CloseAllButAlerts();
        _kit.Wait();
        Canvas.Show(new UiNode { TakesPointer = true }.Filling().OnClick(() => _said.Add("screen")), UiOrder.Screen);
        _kit.Click(20, 20);
        Assert.Equal(["screen"], _said);
    }

    [Fact]
    public void A_message_whose_handler_fails_makes_room_for_the_next_one()
    {
        _kit.Dialogs.Alert("first", static () => throw new InvalidOperationException("a fault"));
        _kit.Dialogs.Alert("second", () => _said.Add("second"));
        for (int i = 0; i < 2; i++)
        {
            _kit.Wait();
            _kit.Press(Key.J);
            _kit.Wait();
        }
        Assert.Equal((1, false), (_said.Count, _kit.Dialogs.IsShowingDialog()));
    }

    [Fact]
    public void A_fight_that_is_paused_below_a_message_can_go_on()
    {
        _kit.Dialogs.Register("pause", static () => new PauseDialog());
        _kit.Dialogs.Alert("news");
        _kit.Wait();
        new AppFightHost().ShowPause();
        _kit.Wait();
        _kit.Press(Key.Escape);
        _kit.Wait();
        Assert.True(_kit.Dialogs.GetDialog("pause")!.isActive);
    }

    [Fact]
    public void Escape_answers_a_question_over_a_fight_and_does_not_pause_it()
    {
        AppFightHost fight = new();
        _kit.Dialogs.Confirm("now?", null, () => _said.Add("no"));
        _kit.Wait();
        Assert.True(fight.ForbidsPause);
        _kit.Press(Key.Escape);
        Assert.Equal((1, false), (_said.Count, fight.ForbidsPause));
    }

    [Fact]
    public void The_list_of_errors_is_read_before_a_message_that_opened_below_it()
    {
        GlobalUI.I!.Error.ShowError("error");
        _kit.Dialogs.Alert("below", () => _said.Add("below"));
        _kit.Wait();
        _kit.Press(Key.J);
        Assert.False(GlobalUI.I.Error.ActiveSelf);
        Assert.Empty(_said);
        _kit.Press(Key.J);
        _kit.Wait();
        Assert.Equal(["below"], _said);
    }

    [Fact]
    public void Only_going_on_ends_a_pause()
    {
        _kit.Dialogs.Register("pause", static () => new PauseDialog());
        _kit.Dialogs.ShowDialog("pause");
        _kit.Wait();
        _kit.Press(Key.K);
        _kit.Press(Key.Escape);
        Assert.True(_kit.Dialogs.IsShowingDialog());
        _kit.Press(Key.J);
        Assert.False(_kit.Dialogs.IsShowingDialog());
    }

    [Theory]
    [InlineData("movelist", 1)]
    [InlineData("setting", 2)]
    public void Player_2_leaves_what_he_opened_in_a_pause_with_his_own_keys(string dialog, int below)
    {
        _kit.Dialogs.Register("pause", static () => new PauseDialog());
        _kit.Dialogs.Register("movelist", static () => new MovelistDialog());
        _kit.Dialogs.Register("setting", static () => new SettingDialog());
        _kit.Dialogs.ShowDialog("pause");
        _kit.Wait();
        for (int i = 0; i < below; i++) _kit.Press(Key.DownArrow);
        _kit.Press(Key.Numpad1);
        _kit.Wait();
        Assert.True(_kit.Dialogs.GetDialog(dialog)!.isActive);
        _kit.Press(Key.Numpad2);
        _kit.Wait();
        Assert.True(_kit.Dialogs.GetDialog("pause")!.isActive);
    }

    public void Dispose() => _kit.Dispose();
}

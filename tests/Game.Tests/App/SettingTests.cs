using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Ui.Bindings;
using Yearlight.Ui.Settings;

namespace Yearlight.App;

public sealed class SettingTests : IDisposable
{
    private const double Opens = 0.3;

    private readonly SelectionFixture _game = new();

    [Fact]
    public void A_picture_size_that_nobody_confirms_is_taken_back()
    {
        string before = GlobalModel.I.gameSettingModel.resolution;
        Open(tab: 2);
        _game.Press(Key.S, Key.D, Key.J);
        _game.Wait(Opens);
        Assert.True(Asks());
        _game.Wait(10.5);
        Assert.False(Asks());
        Assert.Equal(before, Row("resolution").SettingData!.setValue);
        _game.Press(Key.D, Key.J);
        _game.Wait(Opens);
        _game.Press(Key.D, Key.J);                      // yes
        Assert.NotEqual(before, GlobalModel.I.gameSettingModel.resolution);
        _game.Wait(11);
        Assert.NotEqual(before, GlobalModel.I.gameSettingModel.resolution);
    }

    [Fact]
    public void A_picture_size_from_another_screen_is_shown_as_it_is()
    {
        GlobalModel.I.gameSettingModel.resolution = "1234x567";
        Open(tab: 2);
        Assert.Contains(Row("resolution").FindAll<Text>(), static text => text.Content == "1234x567");
    }

    [Fact]
    public void A_muted_channel_comes_back_at_half_its_strength()
    {
        Open(tab: 1);
        ToggleBtn mute = Row("bgmVolume").Find<ToggleBtn>()!;
        mute.Click();
        Assert.Equal(0, GlobalModel.I.gameSettingModel.bgmVolume);
        mute.Click();
        Assert.Equal(0.5f, GlobalModel.I.gameSettingModel.bgmVolume);
    }

    [Fact]
    public void Two_actions_exchange_their_keys_and_the_pressed_key_steers_nothing_meanwhile()
    {
        OpenKeys();
        Select("确定/攻击");
        _game.Press(Key.Escape);                        // gives up
        _game.Wait(Opens);
        Select("确定/攻击");
        _game.Press(Key.K);
        _game.Wait(0.5);
        Assert.Equal(("<Keyboard>/k", "<Keyboard>/j"), (GlobalModel.I.gameSettingModel.P1Input.keySet.attack, GlobalModel.I.gameSettingModel.P1Input.keySet.jump));
        Assert.False(DialogManager.I!.Find<AlertDialog>() is { ActiveSelf: true });
        _game.Press(Key.J);                             // leads out now
        _game.Wait(Opens);
        Assert.Equal("<Keyboard>/k", InputNSManager.I!.getInputActionMap("P1")!.Find("J")!.Bindings[0].EffectivePath);
    }

    [Fact]
    public void The_usual_keys_steer_as_soon_as_they_are_back()
    {
        OpenKeys();
        KeySetDialog dialog = DialogManager.I!.Find<KeySetDialog>()!;
        Select("确定/攻击");
        _game.Press(Key.K);
        _game.Wait(0.5);
        dialog.Find<BindingList>()!.Focus("default");
        _game.Press(Key.K);                             // confirms for the last time
        _game.Wait(Opens);
        Assert.True(dialog.isActive);
        _game.Press(Key.K);
        _game.Wait(Opens);
        Assert.False(DialogManager.I.IsShowingDialog(dialog) || Asks());
    }

    [Fact]
    public void News_that_comes_while_all_keys_are_set_is_read_before_the_next_key_is_asked_for()
    {
        OpenKeys();
        _game.Press(Key.J);                             // all of them
        _game.Wait(Opens);
        DialogManager.I!.Alert("news");
        _game.Press(Key.T);
        _game.Wait(0.5);
        Assert.Equal("news", Message());
        _game.Press(Key.J);
        _game.Wait(0.5);
        Assert.EndsWith("下", Message());
        _game.Press(Key.G);
        _game.Wait(0.5);
        var keys = GlobalModel.I.gameSettingModel.P1Input.keySet;
        Assert.Equal(("<Keyboard>/t", "<Keyboard>/g", "<Keyboard>/a"), (keys.up, keys.down, keys.left));
    }

    [Fact]
    public void Direction_keys_lead_to_every_single_key()
    {
        OpenKeys();
        BindingList list = DialogManager.I!.Find<BindingList>()!;
        string around = "";
        foreach (Key key in (Key[])[Key.S, Key.S, Key.S, Key.S, Key.S, Key.S, Key.S, Key.D, Key.W, Key.W, Key.W, Key.W, Key.W, Key.W, Key.W])
        {
            _game.Press(key);
            around += list.GetCurrentFocuseBtn()!.GetValue() + " ";
        }
        Assert.Equal("W S A D J K default close P O I U L setall close ", around);
    }

    [Fact]
    public void Keys_lead_out_of_the_layout_of_the_touch_controls()
    {
        Open(tab: 3);
        _game.Press(Key.S, Key.S, Key.J);
        Assert.True(GlobalUI.I!.screenTouchInputSetter.ActiveSelf);
        _game.Press(Key.K);
        _game.Wait(Opens);
        _game.Press(Key.J);                             // yes
        _game.Wait(Opens);
        Assert.False(GlobalUI.I.screenTouchInputSetter.ActiveSelf);
        Assert.True(DialogManager.I!.Find<SettingDialog>()!.isActive);
    }

    public void Dispose() => _game.Dispose();

    private static string? Message() => DialogManager.I!.Find<AlertDialog>() is { ActiveSelf: true } alert ? alert.param.message : null;

    private static bool Asks() => DialogManager.I!.Find<ConfirmDialog>() is { ActiveSelf: true };

    private static SettingItemUI Row(string key) => DialogManager.I!.FindAll<SettingItemUI>().First(row => row.GetValue() == key);

    private void Open(int tab)
    {
        DialogManager.I!.ShowDialog("setting");
        _game.Wait(Opens);
        for (int i = 0; i < tab; i++) _game.Press(Key.I);
    }

    private void OpenKeys()
    {
        Open(tab: 3);
        _game.Press(Key.J);
        _game.Wait(Opens);
    }

    private void Select(string action)
    {
        DialogManager.I!.FindAll<KeySetItemUI>().First(row => row.GetData()!.label == action).CallSelect();
        _game.Wait(Opens);
    }
}

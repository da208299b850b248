using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;
using Yearlight.Player;

namespace Yearlight.App;

public sealed class FrontEndTests : IDisposable
{
    private readonly KitFixture _kit = new();
    private readonly UISceneCtrler _front;

    public FrontEndTests()
    {
        UISceneCtrler.startUIState = UIState.LOGO;
        PlayerCtrl.I.playerModel.otherSave.isTutorialed = true;
        _front = new UISceneCtrler();
        Canvas.Show(_front, UiOrder.Screen);
    }

    [Fact]
    public void Logo_and_title_lead_to_the_menu_whose_keys_rest_while_a_dialog_is_open()
    {
        Assert.True(_front.logoState.ActiveSelf);
        _kit.Wait(3);
        Assert.True(_front.titleState.ActiveSelf);
        _kit.Press(Key.J);
        _kit.Wait(1);
        Assert.True(_front.menuState.ActiveSelf);

        _kit.Press(Key.S);
        _kit.Press(Key.S);
        Assert.Equal("挑战", Focused);
        _kit.Press(Key.J);                  // still being made: a message says so
        _kit.Wait();
        Assert.True(_kit.Dialogs.IsShowingDialog());
        _kit.Press(Key.S);
        Assert.Equal("挑战", Focused);
        _kit.Press(Key.J);
        _kit.Wait();
        Assert.False(_kit.Dialogs.IsShowingDialog());
    }

    [Fact]
    public void A_sub_menu_takes_the_keys_and_gives_them_back()
    {
        _front.showState(_front.menuState);
        _kit.Wait();
        _kit.Press(Key.J);
        _kit.Wait(1);
        SubMenuCtrler sub = _front.FindAll<SubMenuCtrler>().Single();
        _kit.Press(Key.S);
        Assert.Equal("街机", Focused);
        _kit.Press(Key.K);
        _kit.Wait(1);
        Assert.False(sub.ActiveSelf);
        _kit.Press(Key.S);
        Assert.Equal("对战", Focused);
        _kit.Press(Key.J);
        _kit.Wait(1);
        _kit.Click(100, 700);          // beside the cards
        _kit.Wait(1);
        Assert.Equal("对战", Focused);
        Assert.Empty(_front.FindAll<SubMenuCtrler>());
    }

    [Fact]
    public void Up_leads_round_the_modes_and_from_the_small_buttons_to_the_players_card()
    {
        _front.showState(_front.menuState);
        _kit.Wait();
        _kit.Press(Key.W);
        Assert.Equal("训练", Focused);
        _kit.Press(Key.S);
        Assert.Equal("街机", Focused);
        while (Focused != "退出") _kit.Press(Key.D);
        _kit.Press(Key.W);
        Assert.Equal("名片", Focused);
        _kit.Press(Key.S);
        Assert.Equal("退出", Focused);
    }

    [Fact]
    public void A_saved_run_that_is_gone_when_it_is_chosen_leads_back_to_the_menu()
    {
        _kit.Game.Host.World.Add(new SceneObject("Scenes", new GlobalCtrl()));
        _kit.Game.Host.Scenes.Register(SceneNames.Menu, static () => new FrontEndScene());
        _front.showState(_front.menuState);
        _kit.Wait();
        _kit.Press(Key.J);
        _front.FindAll<MenuBtn>(inactiveToo: true).Single(static btn => btn.type == MenuBtnType.ACRADE_CONTINUE).callClick();
        _kit.Wait(1);
        Assert.Equal(SceneNames.Menu, _kit.Game.Host.Scenes.Active);
    }

    private string Focused => _front.Find<MainMenuUI>()!.Title.Content;

    public void Dispose() => _kit.Dispose();
}

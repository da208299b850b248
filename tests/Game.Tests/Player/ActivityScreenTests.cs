using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Ads;
using Yearlight.Ui.Activities;

namespace Yearlight.Player;

public sealed class ActivityScreenTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();

    public ActivityScreenTests() =>
        _fixture.Data.dailySetting.sevenDays = [.. Enumerable.Range(1, 7).Select(static day => new RewardVO(RewardType.Ghost, day))];

    private DialogManager Dialogs => _fixture.Kit.Dialogs;

    [Fact]
    public void Today_s_lamp_has_the_focus_and_a_missed_one_costs_a_video()
    {
        ActivityUI.I.showSign(isAutoShow: true);
        Confirm();
        Assert.Equal(1, _fixture.Player.ghost);
        Confirm();                                                  // the message
        Confirm();                                                  // nothing is left to light
        Assert.False(Dialogs.IsShowingDialog());
        ActivityUI.I.showSign(isAutoShow: true);
        Assert.False(Dialogs.IsShowingDialog());                    // not twice a day by itself

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(2);
        GameHost.I.Provide<IRewardVideos>(new ScriptedVideos(true));
        ActivityUI.I.showSign(isAutoShow: false);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.A);
        _fixture.Kit.Press(Key.J);
        Assert.Equal((3, SignState.Claimed), (_fixture.Player.ghost, Day7Track.StateOf(2)));
    }

    [Fact]
    public void A_message_stays_in_front_of_a_panel_that_opens_with_it()
    {
        _fixture.Data.lockFighterSetting.lockFighters = [new LockFighterVO { fighterId = "a" }];
        GameHost.I.Provide<IRewardVideos>(new ScriptedVideos(true, true));
        ActivityUI.I.showOLReward();
        Confirm();
        Assert.True(OLRewardService.IsClaimed);
        Assert.NotNull(_fixture.Message);
        Confirm();
        Assert.Null(_fixture.Message);
        Assert.True(Dialogs.IsShowingDialog(Dialogs.GetDialog("olRewardAfter")!));
        _fixture.Kit.Press(Key.K);
        _fixture.Kit.Wait();
        Assert.False(Dialogs.IsShowingDialog());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, true)]
    [InlineData(0, false)]
    public void A_yes_with_a_price_takes_a_ticket_or_a_video_first(int tickets, bool videoPays)
    {
        int answers = 0;
        _fixture.Player.tryTicket = tickets;
        GameHost.I.Provide<IRewardVideos>(new ScriptedVideos(videoPays));
        Dialogs.Confirm(new ConfirmParamVO("?", () => answers++) { needTicket = true });
        Confirm();
        Assert.Equal((videoPays ? 1 : 0, 0), (answers, _fixture.Player.tryTicket));
        Assert.Equal(!videoPays, Dialogs.IsAsking);                 // who could not pay may still say no
    }

    public void Dispose() => _fixture.Dispose();

    private void Confirm()
    {
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
    }
}

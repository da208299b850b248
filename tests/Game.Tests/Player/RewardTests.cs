using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Player.Ads;
using Yearlight.Player.Rewards;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player;

public sealed class RewardTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();

    public RewardTests()
    {
        _fixture.Data.fighterModel._fighterParams = [new FighterBaseParam { id = "sellum", fighterName = "塞伦" }];
        _fixture.Data.fZModel._fighters = [new FZBaseParam { id = "dub", fighterName = "达布" }];
        _fixture.Data.lockFighterSetting.lockFZFighters = [new LockFighterVO { fighterId = "dub", unLockLv = 3, unLockGhost = 200 }];
    }

    [Fact]
    public void Amounts_are_added_told_in_one_message_and_saved_once()
    {
        Assert.True(RewardCtrl.I.GetReward([new(RewardType.Exp, 100), new(RewardType.Ghost, 50)]));
        Assert.Equal("经验值 x100\n战魂 x50\n", _fixture.Message);
        Assert.Equal((100, 50, 1), (_fixture.Player.exp, _fixture.Player.ghost, _fixture.Saves));
    }

    [Theory]
    [InlineData(RewardType.Ghost, "viel")]
    [InlineData(RewardType.Fighter, "nobody")]
    [InlineData((RewardType)7, "1")]
    public void What_cannot_be_given_is_no_success_and_saves_nothing(RewardType type, string value)
    {
        Assert.False(RewardCtrl.I.GetReward(new RewardVO(type, value)));
        Assert.Equal(0, _fixture.Saves);
    }

    [Theory]
    [InlineData(RewardType.Fighter, "sellum", FighterType.FIGHTER, 1000, 500)]
    [InlineData(RewardType.Assist, "dub", FighterType.FUZHU, 500, 900)]
    public void Who_has_somebody_already_is_paid_instead(RewardType reward, string id, FighterType type, int ghost, int exp)
    {
        RewardCtrl.I.GetReward(new RewardVO(reward, id));
        Assert.True(PlayerCtrl.I.IsFighterUnlocked(id, type));
        Assert.Equal(0, _fixture.Player.ghost);
        RewardCtrl.I.GetReward(new RewardVO(reward, id));
        Assert.Equal((ghost, exp), (_fixture.Player.ghost, _fixture.Player.exp));
    }

    [Fact]
    public void A_video_that_paid_gives_its_reward_and_has_to_rest()
    {
        var videos = new ScriptedVideos(false, true, true);
        GameHost.I.Provide<IRewardVideos>(videos);
        RewardAction.WatchAddTryTicket(needConfirm: false);
        Assert.Equal(0, _fixture.Player.tryTicket);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);              // try again
        Assert.Equal(1, _fixture.Player.tryTicket);
        AdsCDUtils.Forget();                    // the rest outlives the game

        RewardAction.WatchAddTryTicket(needConfirm: false);
        Assert.Equal(2, videos.Shown);
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(3.1);
        RewardAction.WatchAddTryTicket(needConfirm: false);
        Assert.Equal(2, _fixture.Player.tryTicket);
    }

    public void Dispose() => _fixture.Dispose();
}

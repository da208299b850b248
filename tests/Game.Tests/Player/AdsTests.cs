using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Adapters;
using Yearlight.Ui.Activities.Ads;

namespace Yearlight.Player;

public sealed class AdsTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();
    private readonly List<RewardVideoResultDto> _results = [];

    public AdsTests()
    {
        GameHost.I.World.Add(new SceneObject("ads", new AdsListener()));
        GameHost.I.Provide<IAdSdk>(new LanternAds());
        _fixture.Kit.Wait();
    }

    private static AdsService Ads => AdsService.I;

    private RewardVideoResultDto Last => Assert.Single(_results);

    [Fact]
    public void The_picture_pays_by_itself_after_some_seconds()
    {
        bool isStarted = false;
        Ads.Init(result => isStarted = result.success);
        Assert.False(isStarted);                    // never within the call
        _fixture.Kit.Wait(0.05);
        Assert.True(isStarted);

        Ads.ShowRewardVideo(_results.Add);
        _fixture.Kit.Wait(3);
        Assert.Empty(_results);
        _fixture.Kit.Wait(2);
        Assert.True(Last.IsEarned);
        Assert.False(_fixture.Kit.Dialogs.IsShowingDialog());
        Assert.False(AdsUtils.WillShowAutoAd(100, 0));
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(2);
        Assert.True(AdsUtils.WillShowAutoAd(100, 0));
    }

    [Fact]
    public void Who_leaves_early_is_paid_nothing_and_may_try_again()
    {
        Ads.Init(static _ => { });
        bool isPaid = false;
        RewardedVideo.Play("event", () => isPaid = true);
        _fixture.Kit.Wait(1);
        _fixture.Kit.Press(Key.K);
        _fixture.Kit.Wait(0.6);
        Assert.True(_fixture.Kit.Dialogs.IsAsking);
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait(5);
        Assert.True(isPaid);
    }

    [Fact]
    public void Of_one_frame_the_last_news_counts_but_an_earned_reward_stays_earned()
    {
        AdsListener listener = AdsListener.I!;
        listener.rewardVideoCallBack = _results.Add;
        listener.onRewardVideo(new RewardVideoResultDto(RewardVideoEventType.LOAD, true));
        listener.onRewardVideo(new RewardVideoResultDto(RewardVideoEventType.REWARD, true));
        listener.onRewardVideo(new RewardVideoResultDto(RewardVideoEventType.CLOSE, false));
        _fixture.Kit.Wait(0.05);
        Assert.True(Last.IsEarned);

        listener.onRewardVideo(new RewardVideoResultDto(RewardVideoEventType.REWARD, true));
        _fixture.Kit.Wait(0.05);
        listener.rewardVideoCallBack = _results.Add;          // too late for that one
        _fixture.Kit.Wait(0.05);
        Assert.Single(_results);
    }

    [Fact]
    public void In_a_room_the_host_is_asked_before_and_told_after()
    {
        var room = new Room();
        GameHost.I.Provide<IAdRoom>(room);
        Ads.Init(static _ => { });
        Ads.ShowRewardVideo(_results.Add);
        room.Answer!(false);
        Assert.Equal((RewardVideoEventType.SHOW, false, "广告播放失败：通信错误"), (Last.type, Last.success, Last.message));

        Ads.ShowRewardVideo(_results.Add);
        Assert.False(_fixture.Kit.Dialogs.IsShowingDialog());
        room.Answer(true);
        _fixture.Kit.Wait(5);
        Assert.Equal((2, 1), (_results.Count, room.Ended));
    }

    public void Dispose()
    {
        Ads.ad = null;
        _fixture.Dispose();
    }

    private sealed class Room : IAdRoom
    {
        public Action<bool>? Answer { get; private set; }

        public int Ended { get; private set; }

        public bool IsRoomGaming => true;

        public void AskForAd(Action<bool> answer) => Answer = answer;

        public void EndAd() => Ended++;
    }
}

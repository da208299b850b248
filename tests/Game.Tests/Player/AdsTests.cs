using Yearlight.Battle.Scenes;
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

    [Fact]
    public void Who_has_played_some_minutes_sees_an_ad_at_the_start_and_has_time_for_it()
    {
        GameHost.I.World.Add(new SceneObject("scenes", new GlobalCtrl()));
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(10);              // no video has paid just now
        PlayerCtrl.I.ResetSaveData();
        var shown = new Feed();
        Ads.ad = shown;
        GameHost.I.Provide<IAnalytics>(shown);
        GameHost.I.MainThread.Install();
        Task first = LoadingAd.AtStart.Accompany(static () => Task.CompletedTask);
        Assert.True(first.IsCompleted);
        Assert.Empty(shown.Log);

        _fixture.Player.otherSave.gameLastMinutes = 5;
        Task second = LoadingAd.AtStart.Accompany(static () => Task.CompletedTask);
        _fixture.Kit.Wait(7.5);
        Assert.Equal(["shown", "ad_open_screen"], shown.Log);
        _fixture.Kit.Wait(1);
        Assert.Equal("closed", shown.Log[^1]);
        Assert.True(second.IsCompletedSuccessfully);
    }

    public void Dispose() => _fixture.Dispose();

    /// <summary>An ad that can lie over a loading screen.</summary>
    private sealed class Feed : IAd, IAnalytics
    {
        public List<string> Log { get; } = [];

        public void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack)
        {
            Log.Add("shown");
            callBack?.Invoke(new BaseAdResultDto(true));
        }

        public void CloseExpressFeed() => Log.Add("closed");

        public void OnEvent(string eventId) => Log.Add(eventId);

        public void Init(AdEvents.InitCallBack? callBack) { }

        public void LoadRewardVideo() { }

        public void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack) { }

        public void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack) { }

        public void ShowInterstitial(AdEvents.InterstitialCallBack? callBack) { }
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

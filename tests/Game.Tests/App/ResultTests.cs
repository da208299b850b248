using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Results;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Profile;

namespace Yearlight.App;

public sealed class ResultTests : IDisposable
{
    private readonly SelectionFixture _game = new();
    private readonly Videos _videos = new();

    public ResultTests()
    {
        GameHost.I.Provide<IRewardVideos>(_videos);
        PlayerCtrl.I.ResetSaveData();
        GameRunModel.I.gameMode = GameConst.GameMode.SINGLE_ACRADE;
        _game.Fight.playerGroup.SetSelectFighters(SelectionFixture.Fighters(0), null);
    }

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    [Fact]
    public void A_watched_video_pays_three_times_the_reward_and_only_once()
    {
        WinnerUI.Show(new WinnerScoreVO { baseScore = 999 });
        _game.Wait(1.2);
        _videos.Earns = false;
        _game.Press(Key.A, Key.J);                      // from experience to ghost
        Assert.Equal(0, Player.ghost);
        _game.Press(Key.K);                             // no second try
        _videos.Earns = true;
        _game.Wait(0.5);
        _game.Press(Key.J, Key.J);
        Assert.Equal((147, 2), (Player.ghost, _videos.Shown));
    }

    [Fact]
    public void Experience_for_a_video_goes_on_from_where_the_bar_stands()
    {
        WinnerUI.Show(new WinnerScoreVO { baseScore = 100, beforeLv = Player.level - 1, beforeExpPercent = 0.9f });
        _game.Wait(2.5);
        Image bar = SelectionFixture.Find<LevelPanel>().FindAll<Image>()[1];
        Assert.Equal(Player.expPercent, bar.Part, 0.001f);
        int level = Player.level;
        _game.Press(Key.J);
        _game.Wait(0.3);
        Assert.Equal((30, level), (Player.exp, Player.level));
        Assert.InRange(bar.Part, 0, Player.expPercent);
    }

    [Fact]
    public void Who_has_taken_nothing_is_asked_before_he_goes_on()
    {
        WinnerUI.Show(new WinnerScoreVO { baseScore = 999 });
        _game.Wait(1.2);
        _game.Press(Key.D, Key.J);
        Assert.True(DialogManager.I!.IsShowingDialog());
        Assert.False(SelectionFixture.Find<WinnerUI>().IsLeaving);
        _game.Wait(0.5);
        _game.Press(Key.D, Key.J);
        Assert.True(SelectionFixture.Find<WinnerUI>().IsLeaving);
    }

    [Fact]
    public void The_ending_begins_when_its_tower_can_be_drawn()
    {
        TaskCompletionSource pictures = new();
        Transform eye = new SceneObject("eye").Transform;
        Canvas.Show(new AllPassAnimUI(eye, static () => { }, pictures.Task));
        _game.Wait(3);
        float below = eye.LocalPosition.Y;
        Assert.Equal(3.2f, below, 0.001f);
        pictures.SetResult();
        _game.Wait(3);
        Assert.True(eye.LocalPosition.Y > below);
    }

    [Fact]
    public void Leaving_the_end_of_a_run_pays_what_was_not_taken()
    {
        _game.Fight.missionScore = 150000;
        Canvas.Show(new AllPassEndUI());
        _game.Wait(3.5);
        Assert.Equal("可得 4500", SelectionFixture.Find<MissionRewardBtn>().Face.Label.Content);       // in place of the 1500, not on top of them
        _game.Press(Key.A, Key.J);                      // ghost, for a video
        _game.Press(Key.J);                             // on, which has the focus now
        _game.Wait(0.5);
        Assert.Equal((4500, 3000L), (Player.ghost, Player.exp));
        Assert.Equal(SceneNames.Menu, _game.Scene);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_closes_the_game_at_the_end_of_a_run_is_paid_too(bool whileNamesRoll)
    {
        _game.Fight.missionScore = 50000;
        Canvas.Show(whileNamesRoll ? new AllPassAnimUI(new SceneObject("eye").Transform, static () => { }) : new AllPassEndUI());
        _game.Wait(0.1);
        GameHost.I.World.Clear();
        Assert.Equal((500, 1000L), (Player.ghost, Player.exp));
    }

    [Theory]
    [InlineData(20000, "E", 300)]
    [InlineData(50000, "C", 500)]
    [InlineData(100000, "A", 1000)]
    [InlineData(100001, "S", 1000)]
    [InlineData(400000, "S", 3000)]
    public void A_run_is_ranked_and_paid_by_its_points(long score, string rank, int reward) =>
        Assert.Equal((rank, reward), (AllPassEndUI.getRank(score), AllPassEndUI.BaseReward(score)));

    public void Dispose() => _game.Dispose();

    private sealed class Videos : IRewardVideos
    {
        public bool Earns { get; set; } = true;

        public int Shown { get; private set; }

        public void Show(Action<bool> onEnd)
        {
            Shown++;
            onEnd(Earns);
        }
    }
}

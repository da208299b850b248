using Yearlight.App.Results;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Data.Stages;
using Yearlight.Modes.Challenge.Hud;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Player;
using Yearlight.Ui.Challenge;

namespace Yearlight.Modes.Challenge;

public sealed class ChallengeScreenTests : IDisposable
{
    private static readonly List<ChallengeStageConfig> Stages =
    [
        new() { stageId = "first", stageName = "初", firstClearRewards = [new() { rewardType = RewardType.Exp, amount = 900 }] },
        new() { stageId = "second", stageType = ChallengeStageType.TimeLimitKill },
    ];

    private readonly PlayerFixture _fixture = new();
    private readonly ChallengeService _service = ChallengeService.I;

    public ChallengeScreenTests() => _service.Init(new ChallengeConfigDatabase { stageConfigs = Stages });

    [Fact]
    public void Keys_turn_the_pages_and_a_stage_without_attempts_says_so()
    {
        Begin(Stages[0]);
        ChallengeMainUI screen = new();
        Canvas.Show(screen);
        _fixture.Kit.Wait(1);
        _fixture.Kit.Press(Key.A);
        Assert.Equal("first", screen.GetCurrentStageConfig()!.stageId);
        _fixture.Kit.Press(Key.D);
        _fixture.Kit.Press(Key.D);
        Assert.Equal("second", screen.GetCurrentStageConfig()!.stageId);

        Begin(Stages[1]);
        while (_service.UseChallengeCount()) { }
        _fixture.Kit.Press(Key.J);
        Assert.Equal("今日挑战次数已用完", _fixture.Message);
    }

    [Theory]
    [InlineData("", 300, 200)]                             // somebody always gets a little
    [InlineData("Exp 100, Exp 250", 250, 200)]
    [InlineData("Ghost 70, TryTicket 2", 300, 70)]
    public void The_result_pays_uses_one_attempt_and_saves(string rewards, int exp, int ghost)
    {
        Begin(Stages[0]);
        RewardVO[] paid = [.. rewards.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(static words => words.Split(' '))
            .Select(static word => new RewardVO(Enum.Parse<RewardType>(word[0]), word[1]))];
        ChallengeGameSetUI.Show(isVictory: true, paid);
        Assert.Equal((exp, ghost), ((int)_fixture.Player.exp, _fixture.Player.ghost));
        Assert.Equal(paid.Any(static reward => reward.rewardType == RewardType.TryTicket) ? 2 : 0, _fixture.Player.tryTicket);
        Assert.Equal((2, 1), (_service.GetDailyRemainingCount("first"), _fixture.Saves));
    }

    [Fact]
    public void The_word_of_a_defeat_is_gone_when_the_result_says_it_again()
    {
        ChallengeWordsCtrl words = new();
        Canvas.Show(words);
        words.showLose();
        _fixture.Kit.Wait(1.5);                            // so long the end waits for it
        Assert.True(words.isAnimateFinished);
    }

    public void Dispose() => _fixture.Dispose();

    private void Begin(ChallengeStageConfig stage) => _service.Begin(stage, new FighterAssetParam(), new MapBaseParam());
}

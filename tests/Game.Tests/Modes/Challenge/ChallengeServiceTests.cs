using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Data.Stages;
using Yearlight.Modes.Challenge.Buffs;
using Yearlight.Player;
using Yearlight.Player.Saves;

namespace Yearlight.Modes.Challenge;

public sealed class ChallengeServiceTests : IDisposable
{
    private static readonly ChallengeStageConfig Stage = new()
    {
        stageId = "one",
        firstClearRewards = [new() { rewardType = RewardType.Exp, amount = 900 }],
        clearRewards = [new() { rewardType = RewardType.Exp, amount = 300 }],
        failRewards = [new() { rewardType = RewardType.Ghost, amount = 50 }],
    };

    private readonly PlayerFixture _fixture = new();
    private readonly ChallengeService _service = ChallengeService.I;

    public ChallengeServiceTests()
    {
        _service.Init(new ChallengeConfigDatabase { stageConfigs = [Stage] });
        _service.Begin(Stage, new FighterAssetParam(), new MapBaseParam());
    }

    [Fact]
    public void A_day_has_three_attempts_and_the_first_save_of_the_next_day_gives_none_of_that_day_back()
    {
        List<int> told = [];
        _service.OnChallengeCountUpdated += (_, left) => told.Add(left);
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => _service.UseChallengeCount()));
        Assert.Equal([2, 1, 0], told);
        GameSaver.SavePlayerData();

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        Assert.True(_service.UseChallengeCount());
        GameSaver.SavePlayerData();                        // the last save was of yesterday until now
        Assert.Equal(2, _service.GetDailyRemainingCount("one"));
        PlayerCtrl.I.ApplyLocalSaveData();
        Assert.Equal(2, _service.GetDailyRemainingCount("one"));
    }

    [Fact]
    public void The_first_clear_pays_its_own_reward_once()
    {
        Assert.Equal(50, _service.GetCurrentRewards(isClear: false)![0].rewardValueInt);
        Assert.Equal([900, 300, 300], Enumerable.Range(0, 3).Select(_ => _service.GetCurrentRewards(isClear: true)![0].rewardValueInt));
        Assert.Equal(["one"], PlayerCtrl.I.playerModel.challengeData.firstClearStages);
    }

    [Fact]
    public void A_second_buff_of_a_kind_only_renews_the_first_ones_time()
    {
        ChallengePlayerData player = new(new FighterAssetParam(), isFixedCharacter: false);
        player.AddBuff(new ChallengeBuff { buffType = ChallengeBuffType.Attack, value = 0.2f, duration = 5, remainingTime = 5 });
        player.AddBuff(new ChallengeBuff { buffType = ChallengeBuffType.Defense, value = 0.5f });
        player.reviveBuff = new ChallengeBuff { buffType = ChallengeBuffType.Attack, value = 0.3f };
        player.UpdateBuffs(3);
        player.AddBuff(new ChallengeBuff { buffType = ChallengeBuffType.Attack, value = 0.9f, duration = 9, remainingTime = 9 });
        Assert.Equal(0.5f, player.GetAttackBonus(), 0.001f);
        player.UpdateBuffs(4.9f);
        Assert.Equal(2, player.activeBuffs.Count);
        player.UpdateBuffs(0.2f);
        Assert.Equal((0.3f, 0.5f), (player.GetAttackBonus(), player.GetDefenseBonus()));
    }

    public void Dispose() => _fixture.Dispose();
}

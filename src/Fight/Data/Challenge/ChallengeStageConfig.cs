using Yearlight.Data.Player;

namespace Yearlight.Data.Challenge;

/// <summary>A challenge as its designer wrote it.</summary>
public sealed class ChallengeStageConfig
{
    public ChallengeStageType stageType { get; set; }
    public string stageId { get; set; } = "";
    public string stageName { get; set; } = "";
    public string stageIntro { get; set; } = "";
    public Picture? stageImage { get; set; }
    public float enemyHpRate { get; set; } = 1;
    public float enemyAtkRate { get; set; } = 1;

    /// <summary>For tools: no challenge asks for it.</summary>
    public float enemySkillRate { get; set; } = 1;

    /// <summary>Seconds; 0 sets no limit.</summary>
    public int timeLimit { get; set; }

    /// <summary>For <see cref="ChallengeStageType.TimeLimitKill"/>; 0 wants as many as the waves themselves send.</summary>
    public int targetKillCount { get; set; }

    /// <summary>The next wave waits while so many enemies stand; 0 never lets it wait.</summary>
    public int maxAliveEnemyCount { get; set; }

    /// <summary>For tools: no challenge asks for it.</summary>
    public float treasureChestProbability { get; set; } = 0.3f;

    public string? mapId { get; set; }

    /// <summary>Whom the player fights with.</summary>
    public string? fixedFighterId { get; set; }

    /// <summary>0 or less takes the game's usual hit points.</summary>
    public int playerBirthHp { get; set; } = 1000;

    public List<MissionRewardItem> clearRewards { get; set => field = value ?? []; } = [];

    /// <summary>Paid for the first clear, instead of <see cref="clearRewards"/>.</summary>
    public List<MissionRewardItem> firstClearRewards { get; set => field = value ?? []; } = [];

    public List<MissionRewardItem> failRewards { get; set => field = value ?? []; } = [];
    public List<WaveConfig> waves { get; set => field = value ?? []; } = [];

    /// <summary>For tools: the menu lists every challenge.</summary>
    public bool enable { get; set; } = true;

    /// <summary>Everybody who may come, each once, in the order of the waves.</summary>
    public List<string> GetAllEnemyIds() =>
        [.. waves.SelectMany(wave => wave.enemies.Concat(wave.repeats.SelectMany(repeat => repeat.enemies)))
            .Select(enemy => enemy.fighterId).OfType<string>().Distinct()];
}

using Yearlight.Data.Challenge;
using Yearlight.Data.Stages;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>How a run stands: its waves, its clock, and everybody who has come.</summary>
public sealed class ChallengeStageData
{
    public ChallengeStageData(ChallengeStageConfig config)
    {
        this.config = config;
        waves = config.waves.ConvertAll(static wave => new WaveRunningData(wave));
        remainingTime = config.timeLimit;
        targetKillCount = config.targetKillCount > 0 ? config.targetKillCount : QueuedBy(config);
    }

    public ChallengeStageConfig config { get; }
    public string stageId => config.stageId;
    public ChallengeStageType stageType => config.stageType;
    public List<WaveRunningData> waves { get; }

    /// <summary>In the order in which they came; nobody is taken out.</summary>
    public List<EnemyRunningData> enemyRunningDatas { get; } = [];

    public int targetKillCount { get; }
    public int killCount { get; set; }

    /// <summary>Seconds left; without meaning when there is no limit.</summary>
    public float remainingTime { get; set; }

    public bool unLimitTime => config.timeLimit == 0;
    public MapBaseParam? mapParam { get; set; }

    /// <summary>Nothing for somebody without a number, or who is there already.</summary>
    public EnemyRunningData? AddEnemy(string? uuid, EnemySpawnConfig spawn)
    {
        if (string.IsNullOrEmpty(uuid) || GetEnemy(uuid) != null) return null;
        EnemyRunningData enemy = new(uuid, spawn.fighterId ?? "", spawn.enemyType) { birthEffect = spawn.birthEffect, deadOutEffect = spawn.deadOutEffect };
        enemyRunningDatas.Add(enemy);
        return enemy;
    }

    public EnemyRunningData? GetEnemy(string? id)
    {
        foreach (EnemyRunningData enemy in enemyRunningDatas)
            if (enemy.enemyId == id) return enemy;
        return null;
    }

    /// <summary>Counts as beaten from now on.</summary>
    public void RemoveEnemy(string? id) => GetEnemy(id)?.Defeat();

    public bool IsEnemyAlive(string? id) => GetEnemy(id)?.isAlive == true;

    /// <summary>Whether anybody who fights as this fighter is alive.</summary>
    public bool IsFighterAlive(string? fighterId) => enemyRunningDatas.Exists(enemy => enemy.isAlive && enemy.fighterId == fighterId);

    public bool IsBossEnemy(string? id) => GetEnemy(id)?.enemyType == EnemyType.Boss;

    public int AliveEnemyCount()
    {
        int alive = 0;
        foreach (EnemyRunningData enemy in enemyRunningDatas)
            if (enemy.isAlive) alive++;
        return alive;
    }

    public int DefeatedCount() => enemyRunningDatas.Count(static enemy => enemy.isDefeated);

    public int TotalEnemyCount() => enemyRunningDatas.Count;

    public bool IsAllWavesCleared() => waves.TrueForAll(static wave => wave.isCleared);

    /// <summary>An entry sends at least one.</summary>
    private static int QueuedBy(ChallengeStageConfig config) =>
        config.waves.Sum(static wave => wave.enemies.Sum(static enemy => Math.Max(enemy.spawnAmount, 1)));
}

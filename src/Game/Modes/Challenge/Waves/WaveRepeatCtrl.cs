using Yearlight.Data.Challenge;
using Yearlight.Fighters;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>Sends reinforcements in batches. Those of earlier waves go on until they are done.</summary>
/// <param name="spawn">Makes one enemy of an entry, by its number in the batch; nothing when it cannot be made.</param>
public sealed class WaveRepeatCtrl(Func<EnemySpawnConfig, int, FighterMain?> spawn)
{
    private readonly List<RepeatEntry> _entries = [];

    public void Init(List<WaveRepeatConfig> repeats) => _entries.AddRange(repeats.Select(static repeat => new RepeatEntry(repeat)));

    public void Update(float seconds, ChallengeStageData stage)
    {
        for (int i = 0; i < _entries.Count; i++) Update(_entries[i], seconds, stage);
        _entries.RemoveAll(static entry => entry.IsCompleted);
    }

    public void OnEnemyDefeated(string enemyId)
    {
        foreach (RepeatEntry entry in _entries) entry.AliveEnemyIds.Remove(enemyId);
    }

    /// <summary>An enemy has another number from now on.</summary>
    public void OnEnemySwitched(string enemyId, string newId)
    {
        foreach (RepeatEntry entry in _entries)
            if (entry.AliveEnemyIds.Remove(enemyId)) entry.AliveEnemyIds.Add(newId);
    }

    private void Update(RepeatEntry entry, float seconds, ChallengeStageData stage)
    {
        if (entry.RepeatInterval > 0)
        {
            entry.RepeatInterval -= seconds;
            return;
        }
        if (!GoesOn(entry, seconds, stage))
        {
            entry.IsCompleted = true;
            return;
        }
        if (entry.Config.repeatType != WaveRepeatType.DISABLE) SendBatch(entry);
        entry.ResetInterval();
    }

    private static bool GoesOn(RepeatEntry entry, float seconds, ChallengeStageData stage) => entry.Config.repeatType switch
    {
        WaveRepeatType.BY_TIME => (entry.HoldTimer -= seconds) > 0,
        WaveRepeatType.BY_TIMES => entry.RepeatCount++ < entry.Config.maxRepeat,
        WaveRepeatType.BY_ENEMY => stage.IsFighterAlive(entry.Config.byEnemyId),
        _ => true,
    };

    private void SendBatch(RepeatEntry entry)
    {
        foreach (EnemySpawnConfig enemy in entry.Config.enemies)
            for (int i = 0; i < enemy.spawnAmount && !entry.IsFull; i++)
                if (spawn(enemy, i) is { } made) entry.AliveEnemyIds.Add(made.getUUID());
    }
}

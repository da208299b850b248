using Yearlight.Battle.Effects;
using Yearlight.Data.Challenge;
using Yearlight.Data.Effects;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>Sends wave after wave: the next one comes when its time has come, or soon after the field is empty.</summary>
public sealed class WaveSpawnCtrl
{
    /// <summary>Seconds to breathe when everybody is beaten early.</summary>
    private const float FAST_FORWARD_THRESHOLD = 5;

    private static readonly TeamVO EnemyTeam = new(TEAMID.P2, "enemy");

    private readonly ChallengeModeCtrl _challengeModeCtrl;
    private readonly WaveRepeatCtrl _repeatCtrl;
    private ChallengeStageData? _stageData;
    private EnemySpawnQueue _spawnQueue = new();
    private EnemySpawnConfig? _pendingConfig;
    private int _currentWaveIndex = -1, _pendingCount, _pendingIndex;
    private float _waveCountdown, _waveTotalDuration;
    private bool _waveRunning, _allEnemiesCleared;

    public WaveSpawnCtrl(ChallengeModeCtrl mode)
    {
        _challengeModeCtrl = mode;
        _repeatCtrl = new WaveRepeatCtrl(Spawn);
    }

    /// <summary>A wave begins; its number, from 0.</summary>
    public event Action<int>? OnWaveStart;

    public int GetCurrentWaveIndex() => _currentWaveIndex;

    /// <summary>Seconds until the next wave; below 0 once the last one has had its time.</summary>
    public float GetWaveCountdown() => _waveCountdown;

    public float GetWaveTotalDuration() => _waveTotalDuration;

    private bool IsLastWave => _currentWaveIndex >= _stageData?.waves.Count - 1;

    public void InitStage(ChallengeStageData stageData)
    {
        (_stageData, _currentWaveIndex, _waveRunning) = (stageData, -1, false);
        foreach (WaveRunningData wave in stageData.waves) wave.Clear();
    }

    /// <summary>Nobody comes before the fight runs.</summary>
    public void StartFirstWave()
    {
        if (_stageData?.waves is not { Count: > 0 })
        {
            Log.Error("No waves in stage data");
            return;
        }
        _currentWaveIndex = -1;
        AdvanceToNextWave();
    }

    /// <summary>
    /// One logic frame in which the fight runs. The order matters: a wave that begins on an empty field
    /// has sent somebody before anyone asks whether the field is empty.
    /// </summary>
    public void Update(float seconds)
    {
        if (!_waveRunning || _stageData == null) return;
        TickSpawnQueue();
        _repeatCtrl.Update(seconds, _stageData);
        _waveCountdown -= seconds;
        if (_waveCountdown <= 0)
        {
            if (!IsCrowded(_stageData)) AdvanceToNextWave();
        }
        else if (!_allEnemiesCleared && IsCurrentWaveCleared())
        {
            _allEnemiesCleared = true;
            _waveCountdown = MathF.Min(_waveCountdown, FAST_FORWARD_THRESHOLD);
        }
    }

    public void OnEnemyDefeated(FighterMain enemy)
    {
        _stageData?.RemoveEnemy(enemy.getUUID());
        _repeatCtrl.OnEnemyDefeated(enemy.getUUID());
    }

    /// <summary>A transformed enemy is still the same one.</summary>
    public void OnEnemySwitched(FighterMain oldEnemy, FighterMain newEnemy)
    {
        _stageData?.GetEnemy(oldEnemy.getUUID())?.enemyId = newEnemy.getUUID();
        _repeatCtrl.OnEnemySwitched(oldEnemy.getUUID(), newEnemy.getUUID());
    }

    /// <summary>Nobody who has come is alive, of whatever wave.</summary>
    public bool IsCurrentWaveCleared() => _stageData?.AliveEnemyCount() == 0;

    /// <summary>Nobody is left, and of the last wave nobody is still to come.</summary>
    public bool IsAllWaveCleared() => IsLastWave && _spawnQueue.IsEmpty && _pendingConfig == null && IsCurrentWaveCleared();

    public void Destroy()
    {
        _pendingConfig = null;
        _stageData = null;
        _waveRunning = false;
    }

    private static bool IsCrowded(ChallengeStageData stage) =>
        stage.config.maxAliveEnemyCount > 0 && stage.AliveEnemyCount() >= stage.config.maxAliveEnemyCount;

    private void AdvanceToNextWave()
    {
        if (!IsLastWave) BeginWave(++_currentWaveIndex);
    }

    /// <summary>Whoever of the wave before has not come yet stays away.</summary>
    private void BeginWave(int index)
    {
        WaveRunningData wave = _stageData!.waves[index];
        (wave.spawnTimer, wave.status) = (0, WaveStatus.Spawning);
        _allEnemiesCleared = false;
        _waveCountdown = _waveTotalDuration = wave.config.spawnDelay;
        _waveRunning = true;
        _spawnQueue = new EnemySpawnQueue();
        _spawnQueue.EnqueueConfigs(wave.config.enemies);
        _pendingConfig = null;
        _repeatCtrl.Init(wave.config.repeats);
        _challengeModeCtrl.BGMCtrl.waveBGM(wave.config);
        OnWaveStart?.Invoke(index);
    }

    /// <summary>Makes one enemy at most: making one takes time.</summary>
    private void TickSpawnQueue()
    {
        if (_pendingConfig == null)
        {
            _pendingConfig = _spawnQueue.Dequeue();
            if (_pendingConfig == null) return;
            (_pendingCount, _pendingIndex) = (_pendingConfig.spawnAmount, 0);
        }
        Spawn(_pendingConfig, _pendingIndex++);
        if (--_pendingCount <= 0) _pendingConfig = null;
    }

    private FighterMain? Spawn(EnemySpawnConfig entry, int index)
    {
        FighterMain? enemy = EnemyFactory.I.CreateEnemy(entry, EnemyTeam, index);
        if (enemy != null) OnEnemySpawned(enemy, entry);
        return enemy;
    }

    private void OnEnemySpawned(FighterMain enemy, EnemySpawnConfig entry)
    {
        if (_stageData!.AddEnemy(enemy.getUUID(), entry) is not { } record) return;
        EffectCtrl.I?.doEffect(EffectRunType.NORMAL, record.birthEffect, enemy.getPosition(), enemy.getDirect(), enemy, -1);
        if (entry.enemyType is EnemyType.Soldier or EnemyType.Elite) ChallengeScreen.Hud?.BindEnemyHpBar(enemy, isElite: entry.enemyType == EnemyType.Elite);
        if (entry.enemyType != EnemyType.Boss) return;
        _challengeModeCtrl.OBossAdded(enemy);
        ChallengeScreen.Hud?.bossHpBarGroup.SetActiveBoss(enemy);
    }
}

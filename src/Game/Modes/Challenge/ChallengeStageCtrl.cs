using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Data.Challenge;
using Yearlight.Data.Effects;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Modes.Challenge.Waves;

namespace Yearlight.Modes.Challenge;

/// <summary>The rules of the stage: its clock, its waves, and when it is won.</summary>
public sealed class ChallengeStageCtrl(ChallengeModeCtrl parent)
{
    private readonly WaveSpawnCtrl _waveSpawnCtrl = new(parent);
    private readonly EnemyTurns _turns = new();
    private ChallengeStageData? _stageData;

    /// <summary>Clock and waves go on.</summary>
    private bool _isActive;

    /// <summary>Everybody is beaten; the stage is won when the last one has fallen.</summary>
    private bool _isStageClear;

    /// <summary>Beaten enemies that are still falling.</summary>
    private int _falling;

    public ChallengeStageData? GetStageData() => _stageData;

    /// <summary>From 1.</summary>
    public int GetCurrentWaveIndex() => Math.Max(_waveSpawnCtrl.GetCurrentWaveIndex() + 1, 1);

    public int GetTotalWaveCount() => _stageData?.waves.Count ?? 0;

    public float GetNextWaveTime() => _waveSpawnCtrl.GetWaveCountdown();

    public float GetWaveTotalTime() => _waveSpawnCtrl.GetWaveTotalDuration();

    public void InitStage(ChallengeStageData stageData)
    {
        _stageData = stageData;
        _waveSpawnCtrl.InitStage(stageData);
        _isActive = true;
        StartFirstWave();
    }

    public void StartFirstWave() => _waveSpawnCtrl.StartFirstWave();

    /// <summary>One logic frame in which the fight runs. Slow motion slows the stage's clock too.</summary>
    public void Render()
    {
        if (!_isActive) return;
        float seconds = (float)GameUtils.getFixedGameDeltaTime();
        UpdateTimeLimit(seconds);
        _waveSpawnCtrl.Update(seconds);
        if (_stageData is { } stage && parent.Player is { } player) _turns.Update(seconds, player, stage);
    }

    public void UpdateTimeLimit(float deltaTime)
    {
        if (_stageData is not { unLimitTime: false } stage) return;
        if (stage.stageType == ChallengeStageType.TimeLimitSurvive && parent.Player is { isAlive: false }) return;      // he falls, and has not survived
        stage.remainingTime -= deltaTime;
        if (stage.remainingTime <= 0) onTimeOver();
    }

    public void onTimeOver()
    {
        if (_stageData?.stageType == ChallengeStageType.TimeLimitSurvive) parent.ChallengeComplete();
        else parent.OnTimeOverLose();
    }

    /// <summary>An enemy is knocked out; it still has to fall.</summary>
    public void OnEnemyDefeated(FighterMain enemy)
    {
        if (_stageData is not { } stage) return;
        _falling++;
        if (stage.stageType == ChallengeStageType.TimeLimitKill && ++stage.killCount >= stage.targetKillCount) parent.ChallengeComplete();
        _waveSpawnCtrl.OnEnemyDefeated(enemy);
        if (stage.stageType == ChallengeStageType.TimeLimitSurvive || !_waveSpawnCtrl.IsAllWaveCleared()) return;
        _isActive = false;
        _isStageClear = true;
    }

    /// <summary>An enemy has fallen. Bosses stay where they lie.</summary>
    public void OnEnemyDead(FighterMain enemy, bool isBoss)
    {
        _falling--;
        if (!isBoss)
        {
            EffectParam? farewell = _stageData?.GetEnemy(enemy.getUUID())?.deadOutEffect;
            EffectCtrl.I?.doEffect(EffectRunType.NORMAL, farewell, enemy.getPosition(), enemy.getDirect(), enemy, -1);
            GameCtrl.I.spritesCtrl.removeGameSprite(enemy, destroy: true);
        }
        if (_isStageClear) parent.ChallengeComplete();
    }

    public void OnEnemySwitched(FighterMain oldEnemy, FighterMain newEnemy) => _waveSpawnCtrl.OnEnemySwitched(oldEnemy, newEnemy);

    /// <summary>The player is up again: the last enemy may have fallen while he lay there.</summary>
    public void CompleteIfCleared()
    {
        if (_isStageClear && _falling <= 0) parent.ChallengeComplete();
    }

    public void Destroy()
    {
        _isActive = false;
        _waveSpawnCtrl.Destroy();
    }
}

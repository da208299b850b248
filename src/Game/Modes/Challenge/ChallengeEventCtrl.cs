using Yearlight.Battle.Effects;
using Yearlight.Data.Challenge;
using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes.Challenge;

/// <summary>Turns what happens to fighters into the stage's events.</summary>
public sealed class ChallengeEventCtrl(ChallengeModeCtrl ctrl, ChallengeStageCtrl stageCtrl)
{
    public void init() => FighterEvent.listen(onFighterEvent);

    public void destroy() => FighterEvent.unListen(onFighterEvent);

    public bool IsBossEnemy(string? enemyId) => stageCtrl.GetStageData()?.IsBossEnemy(enemyId) == true;

    public void onFighterEvent(FighterEventType type, FighterMain? fighter, object? param)
    {
        if (fighter == null) return;
        if (fighter.getTeam()?.id == TEAMID.P1) OnPlayerEvent(type, fighter);
        else OnEnemyEvent(type, fighter, param);
    }

    private void OnPlayerEvent(FighterEventType type, FighterMain player)
    {
        switch (type)
        {
            case FighterEventType.DIE:
                OnPlayerDie(player);
                break;
            case FighterEventType.DEAD:
                ctrl.OnPlayerDead(player);
                break;
            case FighterEventType.UPDATE_HITS:
                ChallengeScreen.Hud?.showHits(player, player.runData.hits);
                if (ctrl.RunData is { playerData: { } data }) data.maxCombo = Math.Max(data.maxCombo, player.runData.hits);
                break;
        }
    }

    private void OnEnemyEvent(FighterEventType type, FighterMain enemy, object? param)
    {
        if (type == FighterEventType.LOSE_HP && param is int lost) ctrl.RunData?.playerData.totalDamageDealt += lost;
        switch (type)
        {
            case FighterEventType.LOSE_HP when enemy.isAlive && IsBossEnemy(enemy.getUUID()):      // the last blow is told after the death
                ChallengeScreen.Hud?.bossHpBarGroup.SetActiveBoss(enemy);
                break;
            case FighterEventType.DIE:
                OnEnemyDie(enemy);
                break;
            case FighterEventType.DEAD:
                stageCtrl.OnEnemyDead(enemy, IsBossEnemy(enemy.getUUID()));
                break;
        }
    }

    private void OnPlayerDie(FighterMain player)
    {
        Log.Info("[ChallengeEventCtrl] Player died");
        if (ctrl.RunData is not { playerData: { isDead: false } data }) return;
        data.isDead = true;
        EffectCtrl.I?.fighterDie(player, changeBG: false);
    }

    private void OnEnemyDie(FighterMain enemy)
    {
        if (IsBossEnemy(enemy.getUUID()))
        {
            Log.Info("[ChallengeEventCtrl] Boss defeated: " + enemy.BaseData?.id);
            ctrl.OnBossDefeated(enemy);
        }
        stageCtrl.OnEnemyDefeated(enemy);
        if (stageCtrl.GetStageData() is not { stageType: ChallengeStageType.TimeLimitKill } stage) return;
        Log.Info($"[ChallengeEventCtrl] Kill count: {stage.killCount}/{stage.targetKillCount}");
        if (stage.killCount >= stage.targetKillCount) Log.Info("[ChallengeEventCtrl] Target kill count reached!");
    }
}

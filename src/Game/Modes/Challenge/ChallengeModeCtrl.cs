using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Challenge;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Special;
using Yearlight.Input;
using Yearlight.Modes.Challenge.Buffs;
using Yearlight.Modes.Challenge.Sequences;
using Yearlight.Modes.Challenge.Waves;

namespace Yearlight.Modes.Challenge;

/// <summary>One fighter against wave after wave of enemies. Only the player and bosses are followed by the camera.</summary>
public sealed class ChallengeModeCtrl : BaseGameCtrl, IGameModeCtrl
{
    private readonly ChallengeBossCtrl _bossCtrl = new();
    private ChallengeStartCtrl? startCtrl;
    private ChallengeEndCtrl? endCtrl;
    private ChallengeStageCtrl? stageCtrl;
    private ChallengeBuffCtrl? buffCtrl;
    private ChallengeEventCtrl? eventCtrl;
    private FighterMain? _player1;
    private bool _gameRunning;

    public ChallengeBGMCtrl BGMCtrl { get; } = new();

    public ChallengeRunData? RunData { get; private set; }

    public FighterMain? Player => _player1;

    public ChallengeStageCtrl? GetStageCtrl() => stageCtrl;

    public bool PauseAble() => _gameRunning && startCtrl == null && endCtrl == null;

    public override void init()
    {
        base.init();
        RunData = ChallengeService.I.GetcurrentRunData();
        if (RunData is not { stageData: { mapParam: { } map } stage } run)
        {
            Log.Error("ChallengeModeCtrl: runData or stageData or config is null!");
            GlobalCtrl.I?.LoadScene(SceneNames.Challenges);
            return;
        }
        FightData.map = ResUtils.GetMapAsset(map);
        EnemyFactory.I.Init(this, stage.config);
        EnemyFactory.I.cacheEnemies(stage.config.GetAllEnemyIds());
        InitMap();
        BGMCtrl.mapBGM(FightData.map);
        stageCtrl = new ChallengeStageCtrl(this);
        stageCtrl.InitStage(stage);
        _player1 = InitPlayer(run.playerData, stage.config);
        FightScreen.Camera?.InitCamera();
        FightScreen.Camera?.applyConfig(CameraConfType.Fight);
        ChallengeScreen.Hud?.Init(stageCtrl, _player1);
        buffCtrl = new ChallengeBuffCtrl(this);
        eventCtrl = new ChallengeEventCtrl(this, stageCtrl);
        eventCtrl.init();
    }

    public void start()
    {
        if (startCtrl != null || _player1 == null) return;
        startCtrl = new ChallengeStartCtrl(_player1);
        startCtrl.start();
        _gameRunning = true;
    }

    public void update() { }

    /// <summary>The end of the run goes before the scene of a boss.</summary>
    public RenderStatus render()
    {
        if (startCtrl != null)
        {
            if (startCtrl.render()) startCtrl = null;
            return RenderStatus.START_ING;
        }
        if (endCtrl != null)
        {
            if (endCtrl.render()) OnEndFinished();
            return RenderStatus.END_ING;
        }
        if (_bossCtrl.render()) return RenderStatus.FOCUS_ING;
        if (!_gameRunning) return RenderStatus.NO_RUNNING;
        buffCtrl!.UpdateBuffs(Platform.Loop.Clock.FixedDelta);
        if (_player1!.inputer?.pause() == true) GameCtrl.I.PauseGame();
        stageCtrl!.Render();
        return RenderStatus.RUNNING;
    }

    public override void destroy()
    {
        base.destroy();
        endCtrl?.Destroy();
        eventCtrl?.destroy();
        stageCtrl?.Destroy();
        buffCtrl?.Destroy();
        EnemyFactory.I.Destroy();
    }

    /// <summary>Common enemies stay out of the camera's view also in another form.</summary>
    public override void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter)
    {
        bool isFollowed = getPlayers().Contains(oldFighter);
        base.onSwitchFighter(oldFighter, newFighter);
        if (!isFollowed)
        {
            UnRegisterPlayer(newFighter);
            GameCtrl.I.syncCameraFocus();
        }
        if (oldFighter == _player1)
        {
            _player1 = newFighter;
            ChallengeScreen.Hud?.p1group.switchFighter(newFighter);
            return;
        }
        stageCtrl?.OnEnemySwitched(oldFighter, newFighter);
        ChallengeScreen.Hud?.SwitchEnemy(oldFighter, newFighter);
    }

    public void ChallengeComplete() => Finish(victory: true, isTimeOver: false);

    public void OnPlayerDead(FighterMain player) => Finish(victory: false, isTimeOver: false);

    public void OnTimeOverLose() => Finish(victory: false, isTimeOver: true);

    /// <summary>Lets the player get up where he fell, once in a run; false when he has done so already.</summary>
    public bool UseRevive()
    {
        if (RunData is not { hasReviveUsed: false } run) return false;
        run.hasReviveUsed = true;
        run.playerData.isDead = false;
        run.playerData.currentHp = run.playerData.maxHp;
        if (_player1 is { Exists: true } player) StandUp(player);
        _gameRunning = true;
        FightScreen.Camera?.applyConfig(CameraConfType.Fight);
        GameCtrl.I.syncCameraFocus();
        return true;
    }

    public void OBossAdded(FighterMain enemy)
    {
        RegisterPlayer(enemy);
        _bossCtrl.OBossAdded(enemy);
        BGMCtrl.bossBGM(enemy.param);
    }

    public void OnBossDefeated(FighterMain boss)
    {
        Log.Info("[ChallengeModeCtrl] Boss defeated: " + boss.BaseData?.id);
        UnRegisterPlayer(boss);
        _bossCtrl.OnBossDefeated(boss);
    }

    public void ApplyBuff(ChallengeBuff buff) => RunData?.playerData.AddBuff(buff);

    public void RemoveBuff(ChallengeBuff buff) => RunData?.playerData.RemoveBuff(buff);

    public List<ChallengeBuff>? GetActiveBuffs() => RunData?.playerData.activeBuffs;

    public float GetAttackBonus() => RunData?.playerData.GetAttackBonus() ?? 0;

    public float GetDefenseBonus() => RunData?.playerData.GetDefenseBonus() ?? 0;

    public float GetCritRate() => RunData?.playerData.GetCritRate() ?? 0;

    public bool HasArmor() => RunData?.playerData.HasArmor() == true;

    private FighterMain InitPlayer(ChallengePlayerData data, ChallengeStageConfig stage)
    {
        FighterMain player = AddPlayer(new TeamVO(TEAMID.P1, "player"), data.selectedFighter, initPlayerInput(TEAMID.P1));
        int hp = stage.playerBirthHp > 0 ? stage.playerBirthHp : GlobalModel.I.gameConfigModel.hpMax;
        player.runData.hpMax = data.maxHp = data.currentHp = new Fix64(hp);
        player.runData.hp = player.runData.hpMax;
        player.SetDir(Fix64.One);
        player.idle();
        player.controlAble = false;
        return player;
    }

    private static void StandUp(FighterMain player)
    {
        FighterRunVO run = player.runData;
        run.hp = run.hpMax;
        run.MaxQi();
        player.isAlive = player.controlAble = player.allowLoseHp = true;
        player.idle();
        player.getCtrl<FighterSpecialActionCtrl>()?.energyExplore();
        FighterEvent.dispatch(FighterEventType.REVIVE, player);
    }

    /// <summary>Whichever end comes first counts.</summary>
    private void Finish(bool victory, bool isTimeOver)
    {
        if (endCtrl != null || !_gameRunning) return;
        _gameRunning = false;
        _bossCtrl.Stop();
        endCtrl = new ChallengeEndCtrl(this);
        endCtrl.ShowResult(victory, isTimeOver);
    }

    private void OnEndFinished()
    {
        endCtrl = null;
        if (_gameRunning) stageCtrl!.CompleteIfCleared();
    }
}

using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Input;
using Yearlight.Input.Computer;
using Yearlight.Modes.Arcade;
using Yearlight.Player;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Versus;

/// <summary>Two sides, one fighter each on the stage, round after round until the match is decided.</summary>
public abstract class VersusGameCtrl : DuelGameCtrl, IGameModeCtrl
{
    private RoundStartCtrl? startCtrl;
    private RoundEndCtrl? endCtrl;
    private readonly Func<RenderStatus> _step;
    private bool _gameRunning;

    protected VersusGameCtrl() => _step = Step;

    /// <summary>Whoever fights on the other side.</summary>
    public VersusPartner Partner { get; protected init; } = new();

    /// <summary>The fighter of the player whose profile this machine keeps.</summary>
    public FighterMain OwnFighter => Partner.OwnSide == TEAMID.P1 ? _player1 : _player2;

    /// <summary>Number of the round, from 1.</summary>
    protected int _round { get; private set; } = 1;

    /// <summary>The two fight: no sequence plays before or after it.</summary>
    private bool IsRoundRunning => _gameRunning && startCtrl == null && endCtrl == null;

    public bool PauseAble() => Partner.IsPauseAble && IsRoundRunning;

    public override void init()
    {
        base.init();
        FightData.ResetGame();
        FighterEvent.listen(OnFighterEvent);
        Clock.Set(GameRunModel.I.currentSetting.roundTime);
        InitMap();
        initFighters();
        initUI();
        FightScreen.Camera?.InitCamera();
        Partner.Begin();
        _gameRunning = true;
    }

    public void start()
    {
        if (startCtrl != null) return;
        BeginRound(1);
        startBgm();
        if (AcradeGameCtrl.I.IsActive) AcradeGameCtrl.I.onGameStart();
    }

    public void update() { }

    public RenderStatus render() => IsRoundRunning ? Partner.Fight(_step) : Partner.Between(_step);

    public override void destroy()
    {
        Partner.End();
        startCtrl?.Destroy();
        endCtrl?.Destroy();
        FighterEvent.unListen(OnFighterEvent);
        AcradeGameCtrl.I.clearAllStatus();
        base.destroy();
    }

    /// <summary>Ends the round, once.</summary>
    public void roundFinish(RoundFinishType type)
    {
        if (endCtrl != null) return;
        _gameRunning = false;
        FighterGoupVO own = Partner.OwnSide == TEAMID.P1 ? FightData.playerGroup : FightData.enemyGroup;
        PlayerCtrl.I.statisticsCtrl.UpdateFighterMaxHits(OwnFighter.BaseData?.id, own.roundMaxHits);
        endCtrl = NewEndCtrl();
        endCtrl.roundFinish(type);
    }

    public void startNextRound()
    {
        if (startCtrl != null) return;
        Battle.Effects.EffectCtrl.I?.clearAllEffects();
        RemoveHelpers();
        resetFighters();
        FightScreen.Camera?.resumeFocus();
        GameCtrl.I.syncCameraFocus();
        BeginRound(_round + 1);
        startBgm();
        _gameRunning = true;
    }

    protected abstract RoundStartCtrl NewStartCtrl();

    protected abstract RoundEndCtrl NewEndCtrl();

    /// <summary>Puts the first fighter of each side on the stage.</summary>
    protected abstract void initFighters();

    /// <summary>Both sides stand at their places again, for another round.</summary>
    protected abstract void resetFighters();

    /// <summary>The music of the round that begins.</summary>
    protected abstract void startBgm();

    protected override IInput? initPlayerInput(TEAMID team) => Partner.InputOf(team, base.initPlayerInput);

    protected override void resetGameTime()
    {
        base.resetGameTime();
        ShowTime();
    }

    protected override void onGameTimeSec()
    {
        if (!Clock.IsUnlimited) FightScreen.Hud?.fightTimeUI.setTime(Clock.Seconds);
        if (FightData.renderTime) FightData.gameTimeSec++;
        if (AcradeGameCtrl.I.IsActive) AcradeGameCtrl.I.RenderSec();
    }

    protected override void onGameTimeOver()
    {
        FightScreen.Hud?.fightTimeUI.setTime(0);
        roundFinish(RoundFinishType.TIME_OVER);
    }

    protected void initUI()
    {
        FightScreen.Hud?.SetFighter(1, _player1, FightData.playerGroup);
        FightScreen.Hud?.SetFighter(2, _player2, FightData.enemyGroup);
        ShowTime();
    }

    /// <summary>The computer takes the fighter over, as strong as the settings and the arcade mission want it.</summary>
    protected static void WakeComputer(FighterMain fighter)
    {
        if (fighter.inputer is AIInput) StartAI(fighter, (fighterAIConst.AILevel)GameRunModel.I.currentSetting.comLevel);
    }

    /// <summary>What fighters have sent out does not fight on in the next round.</summary>
    private static void RemoveHelpers() =>
        GameCtrl.I.spritesCtrl.removeGameSprites(destroy: true, static sprite => sprite is not FighterMain);

    /// <summary>A finished end sequence leaves only after the start sequence that it began.</summary>
    private RenderStatus Step()
    {
        if (startCtrl != null)
        {
            if (startCtrl.render()) startCtrl = null;
            return RenderStatus.START_ING;
        }
        if (endCtrl != null)
        {
            FadeShots();
            if (endCtrl.render()) endCtrl = null;
            return RenderStatus.END_ING;
        }
        Partner.HearPause(_player1.inputer);
        if (!_gameRunning) return RenderStatus.NO_RUNNING;
        renderGameTime();
        return RenderStatus.RUNNING;
    }

    /// <summary>The round is decided. A shot that still flew would hang in the air while the last blow holds the time.</summary>
    private static void FadeShots()
    {
        List<IGameSprite> sprites = GameCtrl.I.spritesCtrl.GetGameSprites();
        for (int i = sprites.Count - 1; i >= 0; i--) (sprites[i] as BulletMain)?.removeBullet();
    }

    private void BeginRound(int round)
    {
        _round = round;
        resetGameTime();
        startCtrl = NewStartCtrl();
        startCtrl.start(round);
    }

    private void ShowTime()
    {
        FightScreen.Hud?.fightTimeUI.setTimeEnab(!Clock.IsUnlimited);
        if (!Clock.IsUnlimited) FightScreen.Hud?.fightTimeUI.setTime(Clock.Seconds);
    }

    private void OnFighterEvent(FighterEventType type, FighterMain fighter, object? param)
    {
        if (type == FighterEventType.UPDATE_HITS) OnHits(fighter, fighter.runData.hits);
        else if (type == FighterEventType.DIE) roundFinish(RoundFinishType.KO);
    }

    private void OnHits(FighterMain fighter, int hits)
    {
        FighterGoupVO group = fighter.getTeam()?.id == TEAMID.P1 ? FightData.playerGroup : FightData.enemyGroup;
        group.roundMaxHits = Math.Max(group.roundMaxHits, hits);
        group.maxHits = Math.Max(group.maxHits, hits);
        GameCtrl.I.UICtrl?.showHits(fighter, hits);
    }
}

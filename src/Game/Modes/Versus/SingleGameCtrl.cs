using Yearlight.Battle;
using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Data;
using Yearlight.Input;
using Yearlight.Input.Computer;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Versus;

/// <summary>One against one, until a side has won two rounds.</summary>
public class SingleGameCtrl : BaseGameCtrl, IGameModeCtrl
{
    private SingleStartCtrl? startCtrl;
    private SingleEndCtrl? endCtrl;
    private int _round = 1;
    private bool _gameRunning;
    private FighterMain _player1 = null!, _player2 = null!;

    public virtual bool PauseAble() => _gameRunning && startCtrl == null && endCtrl == null;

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
        _gameRunning = true;
    }

    public void start()
    {
        if (startCtrl != null) return;
        BeginRound(1);
        GameCommonLogic.NormalBGM();
    }

    public void update() { }

    /// <summary>A finished end sequence leaves only after the start sequence that it began.</summary>
    public virtual RenderStatus render()
    {
        if (startCtrl != null)
        {
            if (startCtrl.render()) startCtrl = null;
            return RenderStatus.START_ING;
        }
        if (endCtrl != null)
        {
            if (endCtrl.render()) endCtrl = null;
            return RenderStatus.END_ING;
        }
        renderGameInput();
        if (!_gameRunning) return RenderStatus.NO_RUNNING;
        renderGameTime();
        return RenderStatus.RUNNING;
    }

    public override void destroy()
    {
        startCtrl?.Destroy();
        endCtrl?.Destroy();
        FighterEvent.unListen(OnFighterEvent);
        base.destroy();
    }

    public override List<FighterMain> getPlayers() => [_player1, _player2];

    public override void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter)
    {
        base.onSwitchFighter(oldFighter, newFighter);
        if (oldFighter == _player1)
        {
            _player1 = newFighter;
            FightScreen.Hud?.p1group.switchFighter(newFighter);
        }
        else if (oldFighter == _player2)
        {
            _player2 = newFighter;
            FightScreen.Hud?.p2group.switchFighter(newFighter);
        }
    }

    /// <summary>Ends the round, once.</summary>
    public void roundFinish(RoundFinishType type)
    {
        if (endCtrl != null) return;
        _gameRunning = false;
        endCtrl = NewEndCtrl();
        endCtrl.roundFinish(type);
    }

    public void startNextRound()
    {
        if (startCtrl != null) return;
        Battle.Effects.EffectCtrl.I?.clearAllEffects();
        GameCtrl.I.spritesCtrl.removeGameSprites(destroy: true, static sprite => sprite is BulletMain or FighterEffectMain);
        resetFighter(_player1, _map!.p1Pos);
        resetFighter(_player2, _map.p2Pos);
        FightScreen.Camera?.resumeFocus();
        BeginRound(_round + 1);
        _gameRunning = true;
    }

    /// <summary>For whoever keeps count of a player's fights. No winner: a draw.</summary>
    public virtual void OnRoundDecided(FighterMain? winner) { }

    protected virtual SingleStartCtrl NewStartCtrl() => new(this);

    protected virtual SingleEndCtrl NewEndCtrl() => new(this);

    protected virtual void renderGameInput()
    {
        if (_player1.inputer?.pause() == true) GameCtrl.I.PauseGame();
    }

    protected override void resetGameTime()
    {
        base.resetGameTime();
        ShowTime();
    }

    protected override void onGameTimeSec()
    {
        if (!Clock.IsUnlimited) FightScreen.Hud?.fightTimeUI.setTime(Clock.Seconds);
        if (FightData.renderTime) FightData.gameTimeSec++;
    }

    protected override void onGameTimeOver()
    {
        FightScreen.Hud?.fightTimeUI.setTime(0);
        roundFinish(RoundFinishType.TIME_OVER);
    }

    private void BeginRound(int round)
    {
        _round = round;
        resetGameTime();
        startCtrl = NewStartCtrl();
        startCtrl.start(round);
    }

    private void initFighters()
    {
        _player1 = AddFirst(FightData.playerGroup, new TeamVO(TEAMID.P1, "team1"));
        _player2 = AddFirst(FightData.enemyGroup, new TeamVO(TEAMID.P2, "team2"));
        PlaceFaceToFace(_player1, _player2);
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.idle();
            fighter.controlAble = false;
        }
        if (_player2.inputer is AIInput) StartAI(_player2, (fighterAIConst.AILevel)GameRunModel.I.currentSetting.comLevel);
    }

    private FighterMain AddFirst(FighterGoupVO group, TeamVO team)
    {
        FighterAssetParam asset = group.GetFighter(0) ?? throw new InvalidOperationException($"No fighter was chosen for {team.name}.");
        group.currentFighter = asset;
        return AddPlayer(team, asset, initPlayerInput(team.id));
    }

    private void initUI()
    {
        FightScreen.Hud?.SetFighter(1, _player1, FightData.playerGroup);
        FightScreen.Hud?.SetFighter(2, _player2, FightData.enemyGroup);
        ShowTime();
    }

    private void ShowTime()
    {
        FightScreen.Hud?.fightTimeUI.setTimeEnab(!Clock.IsUnlimited);
        if (!Clock.IsUnlimited) FightScreen.Hud?.fightTimeUI.setTime(Clock.Seconds);
    }

    private static void resetFighter(FighterMain fighter, Fix64Vector2 place)
    {
        fighter.runData.ResetRound();
        fighter.ResetAllStatus(ResetAllStatusOption.ResetRound);
        fighter.runData.hp = fighter.runData.hpMax;
        fighter.isAlive = true;
        fighter.SetPos(place);
        fighter.idle();
    }

    private void OnFighterEvent(FighterEventType type, FighterMain fighter, object? param)
    {
        if (type == FighterEventType.UPDATE_HITS) GameCtrl.I.UICtrl?.showHits(fighter, fighter.runData.hits);
        else if (type == FighterEventType.DIE) roundFinish(RoundFinishType.KO);
    }
}

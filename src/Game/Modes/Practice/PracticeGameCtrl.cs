using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Fighters;
using Yearlight.Input.Computer;

namespace Yearlight.Modes.Practice;

/// <summary>Two fighters without clock or rounds: nobody falls, and who stands still for a second has everything again.</summary>
public abstract class PracticeGameCtrl : DuelGameCtrl
{
    /// <summary>Seconds of standing before everything is refilled.</summary>
    private const float IdleSeconds = 1;

    private float _holdP1, _holdP2;

    /// <summary>How strong a computer opponent is.</summary>
    protected virtual fighterAIConst.AILevel OpponentLevel => fighterAIConst.AILevel.NONE;

    public override void init()
    {
        base.init();
        FighterEvent.listen(FighterEventType.UPDATE_HITS, ShowHits);
        InitMap();
        initFighters();
        initUI();
        FightScreen.Camera?.InitCamera();
        FightScreen.Camera?.applyConfig(CameraConfType.Fight);
        foreach (FighterMain fighter in getPlayers()) fighter.controlAble = fighter.allowLoseHp = true;
    }

    public override void destroy()
    {
        FighterEvent.unListen(FighterEventType.UPDATE_HITS, ShowHits);
        base.destroy();
    }

    public override void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter)
    {
        base.onSwitchFighter(oldFighter, newFighter);
        if (newFighter == _player1 || newFighter == _player2) AllowDie(newFighter, false);
    }

    /// <summary>Who may not die fights on without a hit point.</summary>
    protected static void AllowDie(FighterMain fighter, bool allow) => fighter.Hurt.isAllowDie = allow;

    /// <param name="transition">Seconds in which the screen opens.</param>
    protected void Begin(float transition)
    {
        PlaceFaceToFace(_player1, _player2);
        _player1.idle();
        _player2.idle();
        GameCommonLogic.MapBgm();
        FightScreen.Trans.transIn(TransType.V_BOX, transition);
    }

    protected void renderAutoRecover()
    {
        Recover(_player1, ref _holdP1);
        Recover(_player2, ref _holdP2);
    }

    private static void Recover(FighterMain fighter, ref float hold)
    {
        if (fighter.state.actionState != FighterActionState.NORNAL) hold = IdleSeconds;
        else if ((hold -= (float)GameUtils.getFixedGameDeltaTime()) <= 0) maxValues(fighter);
    }

    private static void maxValues(FighterMain fighter)
    {
        FighterRunVO run = fighter.runData;
        run.hp = run.hpMax;
        run.MaxQi();
        run.energy = run.energyMax;
        run.energyOver = false;
        run.qiGhost = run.qiGhostMax;
        if (fighter.state.assisterActionState == AssisterActionState.NONE) run.qiFZ = Fix64.Hundred;
    }

    private void initFighters()
    {
        _player1 = AddFirst(FightData.playerGroup, _team1);
        _player2 = AddFirst(FightData.enemyGroup, _team2);
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.runData.MaxQi();
            AllowDie(fighter, false);
        }
        if (_player2.inputer is AIInput) StartAI(_player2, OpponentLevel);
    }

    private void initUI()
    {
        if (FightScreen.Hud is not { } hud) return;
        hud.SetFighter(1, _player1, FightData.playerGroup);
        hud.SetFighter(2, _player2, FightData.enemyGroup);
        hud.p1group.setHpTextEnable(true);
        hud.p2group.setHpTextEnable(true);
        hud.fightTimeUI.setTimeEnab(false);
    }

    private static void ShowHits(FighterMain fighter, object? param) => FightScreen.Hud?.showHits(fighter, fighter.runData.hits);
}

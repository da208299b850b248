using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Modes.Arcade;

namespace Yearlight.Modes.Versus;

/// <summary>One against one, until a side has won two rounds.</summary>
public class SingleGameCtrl : VersusGameCtrl
{
    private List<FighterMain> _players = [];

    /// <summary>Another list after a fighter was replaced, so that whoever walks the old one is not disturbed.</summary>
    public override List<FighterMain> getPlayers() =>
        _players is [var one, var two] && one == _player1 && two == _player2 ? _players : _players = [_player1, _player2];

    protected override SingleStartCtrl NewStartCtrl() => new(this);

    protected override SingleEndCtrl NewEndCtrl() => new(this);

    protected override void initFighters()
    {
        _player1 = AddFirst(FightData.playerGroup, _team1);
        _player2 = AddFirst(FightData.enemyGroup, _team2);
        PlaceFaceToFace(_player1, _player2);
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.idle();
            fighter.controlAble = false;
        }
        WakeComputer(_player2);
        AcradeGameCtrl.I.InitEnemyFighter(_player2);
    }

    protected override void resetFighters()
    {
        resetFighter(_player1, _map!.p1Pos);
        resetFighter(_player2, _map.p2Pos);
    }

    protected override void startBgm()
    {
        if (_round == 1) GameCommonLogic.NormalBGM();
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
}

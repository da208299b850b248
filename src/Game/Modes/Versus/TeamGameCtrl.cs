using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Modes.Arcade;

namespace Yearlight.Modes.Versus;

/// <summary>
/// Up to three on each side, one after the other: who loses is replaced by the next of his team, who wins stays on the stage.
/// </summary>
public class TeamGameCtrl : VersusGameCtrl
{
    private const int NewcomerMusic = 90;

    /// <summary>Who won the last round; nobody after a draw and before the first end.</summary>
    public TeamVO? LastWinTeam { get; set; }

    protected override TeamStartCtrl NewStartCtrl() => new(this);

    protected override TeamEndCtrl NewEndCtrl() => new(this);

    protected override void initFighters()
    {
        _player1 = initFighter(_team1, FightData.playerGroup, _player1);
        _player2 = initFighter(_team2, FightData.enemyGroup, _player2);
        RegisterPlayer(_player1);
        RegisterPlayer(_player2);
        PlaceFaceToFace(_player1, _player2);
    }

    protected override void resetFighters()
    {
        FightData.ResetRound();
        UnRegisterAllPlayers();
        initFighters();
        initUI();
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.ResetAllStatus(ResetAllStatusOption.ResetRound);
            fighter.SetPos(fighter == _player1 ? _map!.p1Pos : _map!.p2Pos);
            fighter.idle();
        }
    }

    /// <summary>Newcomers like to bring their own music.</summary>
    protected override void startBgm()
    {
        if (_round == 1) GameCommonLogic.NormalBGM();
        else if (LastWinTeam?.id == TEAMID.P1) GameCommonLogic.FighterBgm(AcradeConst.GameBGMType.FIGHTER_P2, FightData.enemyGroup.currentFighter, NewcomerMusic);
        else GameCommonLogic.FighterBgm(AcradeConst.GameBGMType.FIGHTER_P1, FightData.playerGroup.currentFighter, NewcomerMusic);
    }

    /// <summary>Who still has his place keeps it; else the next one comes, and inherits the qi of one of his own people.</summary>
    private FighterMain initFighter(TeamVO team, FighterGoupVO group, FighterMain? lastPlayer)
    {
        if (lastPlayer != null && group.currentFighter != null) return lastPlayer;
        FighterAssetParam asset = group.GetNextFighter() ?? throw new InvalidOperationException($"No fighter is left for {team.name}.");
        group.currentFighter = asset;
        Fix64 inherited = lastPlayer != null && lastPlayer.BaseData?.seriesType == asset.BaseData?.seriesType ? lastPlayer.runData.qi : Fix64.Zero;
        lastPlayer?.RemoveSelf();
        FighterMain fighter = MakePlayer(team, asset, initPlayerInput(team.id));
        fighter.runData.ResetRound();
        fighter.runData.qi = inherited;
        fighter.controlAble = false;
        fighter.idle();
        if (team == _team2)
        {
            WakeComputer(fighter);
            AcradeGameCtrl.I.InitEnemyFighter(fighter);
        }
        return fighter;
    }
}

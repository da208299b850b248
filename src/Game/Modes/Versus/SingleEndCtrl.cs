using Yearlight.Engine.Run;

namespace Yearlight.Modes.Versus;

/// <summary>Two won rounds win the match.</summary>
public class SingleEndCtrl(SingleGameCtrl mode) : RoundEndCtrl(mode)
{
    private const int WinsNeeded = 2;

    protected override bool HasWon(FighterGoupVO group, FighterGoupVO other) => group.winCount >= WinsNeeded;

    /// <summary>A draw helps both to their first win, and no further.</summary>
    protected override void CountRound()
    {
        FighterGoupVO player = FightData.playerGroup, enemy = FightData.enemyGroup;
        if (!_drawGame)
        {
            (_winner == _p1 ? player : enemy).winCount++;
        }
        else if (player.winCount == 0 || enemy.winCount == 0)
        {
            player.winCount++;
            enemy.winCount++;
        }
        FightData.gameFinished = HasWon(player, enemy) || HasWon(enemy, player);
        if (FightData.gameFinished) CountForPlayer(HasWon(player, enemy), HasWon(enemy, player));
    }

    protected override void OnWordsShown()
    {
        FightScreen.Hud?.ShowWins(1, FightData.playerGroup.winCount);
        FightScreen.Hud?.ShowWins(2, FightData.enemyGroup.winCount);
    }
}

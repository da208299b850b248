using Yearlight.Fighters;

namespace Yearlight.Modes.Sequences;

/// <summary>The poses and words after the last blow: the loser's, then the winner's.</summary>
public abstract class EndSequence(FighterMain? p1, FighterMain? p2) : RoundSequence(p1, p2)
{
    /// <summary>Nobody in a drawn round.</summary>
    protected FighterMain? _winner { get; set; }

    protected FighterMain? _loser { get; set; }

    protected bool _drawGame => _winner == null;

    protected static bool IsUnhurt(FighterMain fighter) => fighter.runData.hp >= fighter.runData.hpMax;

    protected bool loserAction()
    {
        if (_winner == null)
        {
            FightScreen.Hud?.wordsCtrl.showDrawGame();
            EachFighter(static fighter => Acting(fighter)?.lose());
            _delay = 2;
        }
        else if (_loser is { isAlive: true })
        {
            Acting(_loser)?.lose();
            _delay = 1;
        }
        return true;
    }

    protected bool focusWinner()
    {
        FightScreen.Hud?.hideBar(animate: true);
        if (_winner != null) FightScreen.Camera?.focusOne(_winner.Transform);
        return true;
    }

    protected bool winnerUI()
    {
        if (_winner != null && FightScreen.Hud is { } hud) _delay = hud.ShowWinner((int)_winner.getTeam()!.id, IsUnhurt(_winner));
        return true;
    }

    protected bool winnerAction()
    {
        if (_winner == null) return true;
        Acting(_winner)?.win();
        _delay = 3;
        return true;
    }
}

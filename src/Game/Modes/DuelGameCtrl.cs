using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes;

/// <summary>A mode with one fighter of each side on the stage.</summary>
public abstract class DuelGameCtrl : BaseGameCtrl
{
    protected readonly TeamVO _team1 = new(TEAMID.P1, "team1"), _team2 = new(TEAMID.P2, "team2");

    protected FighterMain _player1 { get; set; } = null!;

    protected FighterMain _player2 { get; set; } = null!;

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

    /// <summary>Puts the first of a side's chosen fighters on the stage.</summary>
    protected FighterMain AddFirst(FighterGoupVO group, TeamVO team)
    {
        FighterAssetParam asset = group.GetFighter(0) ?? throw new InvalidOperationException($"No fighter was chosen for {team.name}.");
        group.currentFighter = asset;
        return AddPlayer(team, asset, initPlayerInput(team.id));
    }
}

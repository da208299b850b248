using Yearlight.Fighters;

namespace Yearlight.Modes;

/// <summary>A mode with one fighter of each side on the stage.</summary>
public abstract class DuelGameCtrl : BaseGameCtrl
{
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
}

using Yearlight.Battle;
using Yearlight.Engine.Run;
using Yearlight.Input;

namespace Yearlight.Modes.Versus;

/// <summary>
/// Whoever fights on the other side, and what a mode asks him. This one plays at the same machine, or is the computer: he is always
/// there and agrees to everything.
/// </summary>
public class VersusPartner
{
    /// <summary>He waits while the fight is paused.</summary>
    public virtual bool IsPauseAble => true;

    /// <summary>The side of the player whose profile this machine keeps.</summary>
    public virtual TEAMID OwnSide => TEAMID.P1;

    /// <summary>The fighters stand on the stage.</summary>
    public virtual void Begin() { }

    public virtual void End() { }

    /// <summary>What a side's fighter listens to.</summary>
    /// <param name="here">The controls at this machine.</param>
    public virtual IInput? InputOf(TEAMID team, Func<TEAMID, IInput?> here) => here(team);

    /// <summary>Once in each frame in which players may ask for a pause.</summary>
    public virtual void HearPause(IInput? player1)
    {
        if (player1?.pause() == true) GameCtrl.I.PauseGame();
    }

    /// <summary>A frame of a running round.</summary>
    /// <param name="step">What the mode does in it.</param>
    public virtual RenderStatus Fight(Func<RenderStatus> step) => step();

    /// <summary>A frame before or after a round.</summary>
    public virtual RenderStatus Between(Func<RenderStatus> step) => step();

    /// <summary>He sees the stage too: the entrances may begin.</summary>
    public virtual bool IsRoundReady() => true;

    /// <summary>He is through with the entrances too: the fight may begin.</summary>
    public virtual bool IsRoundStarted() => true;

    /// <summary>The round is decided here.</summary>
    public virtual void OnRoundFinish() { }

    /// <summary>The round is decided at his side too: it may be counted.</summary>
    public virtual bool IsRoundFinished() => true;

    /// <summary>The last round is counted; its end is still to be seen.</summary>
    /// <param name="hasOwnWon">Whether the player of this machine has won the match.</param>
    public virtual void OnMatchDecided(bool hasOwnWon) { }

    /// <summary>He has seen the end too.</summary>
    public virtual bool IsMatchFinished() => true;
}

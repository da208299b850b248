using Yearlight.Engine;

namespace Yearlight.Battle;

/// <summary>What a fight asks of the game around it. The game provides one to the host; a test brings its own.</summary>
public interface IFightHost
{
    /// <summary>The rules of a game mode; nothing when there are none, and the fight does not start.</summary>
    IGameModeCtrl? generateGameModeCtrl(GameConst.GameMode gameMode);

    /// <summary>Nobody may stop the fight: it is watched by a tool or played with others on the network.</summary>
    bool ForbidsPause { get; }

    /// <summary>Shows the pause dialog, unless another dialog is open.</summary>
    void ShowPause();

    /// <summary>The fight could not be built: the player is told, and led out of it.</summary>
    void ShowFailure();

    /// <summary>Fighters that were unlocked for one fight are locked again.</summary>
    void LockTriedFighters();

    /// <summary>A mission of the arcade run is over: the run knows where to go.</summary>
    void OnArcadeMissionFinish();
}

using Yearlight.Battle;
using Yearlight.Engine;
using Yearlight.Modes.Arcade;

namespace Yearlight.Fixtures;

/// <summary>The game around a fight that has none but its run of missions.</summary>
public sealed class TestFightHost(IGameModeCtrl mode) : IFightHost
{
    public bool ForbidsPause => false;

    public bool HasFailed { get; private set; }

    public IGameModeCtrl generateGameModeCtrl(GameConst.GameMode gameMode) => mode;

    public void ShowPause() { }

    public void ShowFailure() => HasFailed = true;

    public void LockTriedFighters() { }

    public void OnArcadeMissionFinish() => AcradeGameCtrl.I.onGameFinish();
}

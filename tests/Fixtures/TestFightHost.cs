using Yearlight.Battle;
using Yearlight.Engine;

namespace Yearlight.Fixtures;

/// <summary>The game around a fight that has none.</summary>
public sealed class TestFightHost(IGameModeCtrl mode) : IFightHost
{
    public bool ForbidsPause => false;

    public IGameModeCtrl generateGameModeCtrl(GameConst.GameMode gameMode) => mode;

    public void ShowPause() { }

    public void LockTriedFighters() { }

    public void OnArcadeMissionFinish() { }
}

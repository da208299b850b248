using Yearlight.Battle;

namespace Yearlight.Spare.Debugging;

/// <summary>Lets a tool begin the present fight again.</summary>
public static class GameTester
{
    public static void startGame() => GameCtrl.I.startGame();
}

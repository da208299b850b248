using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Startup;
using Yearlight.Battle;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Modes;
using Yearlight.Modes.Arcade;
using Yearlight.Player.Locks;

namespace Yearlight.App.Stages;

/// <summary>What the game around a fight gives to it.</summary>
public sealed class AppFightHost : IFightHost
{
    /// <summary>
    /// Players on the network do not wait for each other, and a fight that is watched for faults goes on. An open question hears Escape
    /// itself: below a pause it would keep the pause's own questions waiting.
    /// </summary>
    public bool ForbidsPause => DebugScene.IS_DEBUG_ING || GameModes.Current.Rival == Rival.Network || DialogManager.I is { IsAsking: true };

    public IGameModeCtrl? generateGameModeCtrl(GameConst.GameMode gameMode) => GameModeCtrlFactory.generateGameModeCtrl(gameMode);

    /// <summary>Also below an open message: nothing else lets the fight go on.</summary>
    public void ShowPause() => DialogManager.I?.ShowDialog("pause");

    public void ShowFailure()
    {
        GlobalUI.I?.transUI.HideAll();          // the cover opens with a fight, and this one does not begin
        DialogManager.I?.Alert(FightLoader.Failed, MainMenu.Return);
    }

    public void LockTriedFighters() => LockFighterService.I.Reset();

    public void OnArcadeMissionFinish() => AcradeGameCtrl.I.onGameFinish();
}

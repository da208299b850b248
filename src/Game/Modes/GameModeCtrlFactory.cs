using Yearlight.Battle;
using Yearlight.Modes.Challenge;
using Yearlight.Modes.Online;
using Yearlight.Modes.Practice;
using Yearlight.Modes.Versus;
using static Yearlight.Engine.GameConst.GameMode;

namespace Yearlight.Modes;

/// <summary>The rules of each game mode.</summary>
public static class GameModeCtrlFactory
{
    /// <summary>Nothing for a mode without rules: no fight runs then.</summary>
    public static IGameModeCtrl? generateGameModeCtrl(Engine.GameConst.GameMode gameMode) => gameMode switch
    {
        SINGLE_ACRADE or SINGLE_VS_2P or SINGLE_VS_CPU => new SingleGameCtrl(),
        TEAM_ACRADE or TEAM_VS_2P or TEAM_VS_CPU => new TeamGameCtrl(),
        SINGLE_VS_OL => new OLSingleGameCtrl(),
        TEAM_VS_OL => new OLTeamGameCtrl(),
        TRAINING => new TrainingGameCtrl(),
        TUTORIAL => new TutorialGameCtrl(),
        STORY or CUSTOM when ChallengeService.I.GetcurrentRunData() != null => new ChallengeModeCtrl(),
        _ => null,
    };
}

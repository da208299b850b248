using static Yearlight.Engine.Run.SceneNames;
using static Yearlight.Engine.GameConst.GameMode;

namespace Yearlight.Engine.Run;

/// <summary>All game modes, one row each. Only the rules of their fights lie elsewhere, with the modes.</summary>
public static class GameModes
{
    private const int Team = 3;

    private static readonly Dictionary<GameConst.GameMode, GameModeVO> Rows = new()
    {
        [STORY] = new("故事", Rival.Computer) { HasLocks = true },
        [SINGLE_ACRADE] = new("闯关个人战 1V1", Rival.Computer, 1, 1, Selection) { IsAcrade = true },
        [TEAM_ACRADE] = new("闯关小队战 3V3", Rival.Computer, Team, 1, Selection) { IsAcrade = true },
        [SINGLE_VS_2P] = new("经典双人 1V1", Rival.Player2, 1, 2, Selection, Next: Selection),
        [TEAM_VS_2P] = new("小队双人 3V3", Rival.Player2, Team, 2, Selection, Next: Selection),
        [SINGLE_VS_CPU] = new("经典人机 1V1", Rival.Computer, 1, 2, Selection, Next: Selection),
        [TEAM_VS_CPU] = new("小队人机 3V3", Rival.Computer, Team, 2, Selection, Next: Selection),
        [TRAINING] = new("训练", Rival.Dummy, 1, 2, Selection),
        [TUTORIAL] = new("", Rival.Dummy),
        [SINGLE_VS_OL] = new("", Rival.Network, 1, Next: Online) { HasLocks = true },
        [TEAM_VS_OL] = new("", Rival.Network, Team, Next: Online) { HasLocks = true },
        [CUSTOM] = new("", Rival.Computer, Selection: Challenges),
    };

    /// <summary>The mode that is chosen or played now.</summary>
    public static GameModeVO Current => Of(GameRunModel.I.gameMode);

    public static GameModeVO Of(GameConst.GameMode mode) => Rows[mode];
}

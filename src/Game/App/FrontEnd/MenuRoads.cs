using Yearlight.App.Kit;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Modes;
using Yearlight.Modes.Arcade;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.App.FrontEnd;

/// <summary>Where the buttons of the main menu lead: the game mode that they set, and the scene that follows.</summary>
internal static class MenuRoads
{
    private const string Select = SceneNames.Selection;

    private static readonly Action NewRun = static () => AcradeGameCtrl.I.StartNewGame();

    private static readonly Dictionary<MenuBtnType, Road> Roads = new()
    {
        [MenuBtnType.TRAINNING] = new(GameConst.GameMode.TRAINING, Select, EventId: AnalyticsEvent.GameModeTrain),
        [MenuBtnType.ACRADE_TEAM] = new(GameConst.GameMode.TEAM_ACRADE, Select, NewRun, AnalyticsEvent.GameModeArcardTeam),
        [MenuBtnType.ACRADE_CLASSIC] = new(GameConst.GameMode.SINGLE_ACRADE, Select, NewRun, AnalyticsEvent.GameModeArcardSingle),
        [MenuBtnType.ACRADE_CONTINUE] = new(null, null, GoOn, AnalyticsEvent.GameModeArcardContinue),
        [MenuBtnType.BATTLE_TEAM_CPU] = new(GameConst.GameMode.TEAM_VS_CPU, Select, EventId: AnalyticsEvent.GameModeCpuTeam),
        [MenuBtnType.BATTLE_TEAM_HUMAN] = new(GameConst.GameMode.TEAM_VS_2P, Select),
        [MenuBtnType.BATTLE_CLASSIC_CPU] = new(GameConst.GameMode.SINGLE_VS_CPU, Select, EventId: AnalyticsEvent.GameModeCpuSingle),
        [MenuBtnType.BATTLE_CLASSIC_HUMAN] = new(GameConst.GameMode.SINGLE_VS_2P, Select),
        [MenuBtnType.ONLINE] = new(null, SceneNames.Online),
        [MenuBtnType.CHALLENGE] = new(null, SceneNames.Challenges),
    };

    /// <summary>Online play and challenges choose their mode themselves, later; a saved run also knows its scene.</summary>
    internal sealed record Road(GameConst.GameMode? Mode, string? Scene, Action? Begin = null, string? EventId = null);

    /// <summary>Nothing when the button leads nowhere yet.</summary>
    public static Road? Find(MenuBtnType type) =>
        Roads.TryGetValue(type, out Road? road) && (road.Scene == null || GameHost.I.Scenes.Has(road.Scene)) && HasRules(road.Mode) ? road : null;

    /// <summary>The saved run may be gone: another profile can come while the menu is open.</summary>
    private static void GoOn()
    {
        if (!AcradeGameCtrl.I.ContinueGame()) MainMenu.Return();
    }

    private static bool HasRules(GameConst.GameMode? mode) => mode is not { } played || GameModeCtrlFactory.generateGameModeCtrl(played) != null;
}

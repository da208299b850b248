using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Ui.Debugging;

namespace Yearlight.App.Startup;

/// <summary>Finds names in the arcade tables that the game has not: told at the start, they stop no run halfway.</summary>
public static class GameDataCheck
{
    /// <param name="showError">Hears each of them.</param>
    public static void validateGameDatas(Action<string> showError)
    {
        GlobalModel data = GlobalModel.I;
        foreach (AcradeConfigVO mission in data.AcradeGameModels.SelectMany(static model => model.missions))
        {
            Check(mission.fighters, data.fighterModel.IsExistFighter, "未找到人物：");
            Check(mission.assisters, data.fZModel.IsExistFighter, "未找到辅助：");
            Check(mission.maps, data.mapModel.IsExistMap, "未找到地图：");
        }
        GameDebugger.Log("*** validate game data finish!");

        void Check(List<string> ids, Predicate<string> isThere, string complaint) =>
            ids.FindAll(id => !isThere(id)).ForEach(id => showError(complaint + id));
    }
}

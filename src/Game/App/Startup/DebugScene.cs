using Yearlight.Battle.Scenes;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Modes.Practice;
using static Yearlight.App.Startup.DebugSettingVO;

namespace Yearlight.App.Startup;

/// <summary>Straight into a fight that a file describes, for whoever works on a fighter: "--debug fight.json".</summary>
public static class DebugScene
{
    /// <summary>No pause dialog comes between the fight and the one who watches it.</summary>
    public static bool IS_DEBUG_ING { get; private set; }

    public static async Task Start(string file)
    {
        IS_DEBUG_ING = true;
        Log.Warning("请使用 FighterDebugWindow 进行调试");         // the editor's window, which writes such files
        await QuickFight.LoadData();
        await StartDebug(RecordReader.Read<DebugSettingVO>(new RecordText(file, await File.ReadAllBytesAsync(file)), strict: true));
    }

    /// <summary>An id that nobody has stops here, before anything is loaded.</summary>
    public static async Task StartDebug(DebugSettingVO setting)
    {
        (TrainingGameCtrl.AUTO_RECOVER, TrainingGameCtrl.AILevel) = (setting.autoRecover, setting.AILevel);
        GlobalModel model = GlobalModel.I;
        GameRunModel run = GameRunModel.I;
        run.gameMode = setting.gameMode;
        run.fightModeData.playerGroup.SetSelectFighters([model.fighterModel.GetFighterParam(setting.P1Fighter)], model.fZModel.GetFZParam(setting.P1Assister));
        run.fightModeData.enemyGroup.SetSelectFighters([model.fighterModel.GetFighterParam(setting.P2Fighter)], model.fZModel.GetFZParam(setting.P2Assister));
        run.fightModeData.mapSelect = model.mapModel.GetMapParam(setting.Map);
        await GlobalCtrl.I.LoadGameAssets();
        model.platformConfigModel.applyConfig(setting.platformType switch
        {
            PlatformType.WINDOWS => model.platformConfigModel.WindowsConfig,
            PlatformType.ANDROID => model.platformConfigModel.AndroidConfig,
            PlatformType.WEBGL => model.platformConfigModel.WebGLConfig,
            _ => null,
        });
        GameHost.I.Scenes.Load(SceneNames.Fight);
    }
}

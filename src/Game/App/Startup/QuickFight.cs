using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Modes.Challenge;
using Yearlight.Player.Ads;

namespace Yearlight.App.Startup;

/// <summary>
/// Straight into a fight, for whoever works on one: "raskel,sellum,desert,SINGLE_VS_CPU,3"; the number is the computer's level.
/// A team is written "raskel+tavo+morv". What is left out is the usual. "iron-bell,,,CUSTOM" begins a challenge.
/// </summary>
public static class QuickFight
{
    public static async Task Start(string choice)
    {
        string[] words = choice.Split(',', StringSplitOptions.TrimEntries);
        string Word(int place, string usual) => place < words.Length && words[place].Length > 0 ? words[place] : usual;
        if (!Enum.TryParse(Word(3, "SINGLE_VS_CPU"), ignoreCase: true, out GameConst.GameMode mode))
            throw new FormatException($"No mode is called \"{words[3]}\": write one of {string.Join(", ", Enum.GetNames<GameConst.GameMode>())}.");
        if (!Enum.TryParse(Word(4, "MEDIUM"), ignoreCase: true, out fighterAIConst.AILevel level) || !Enum.IsDefined(level) || level == fighterAIConst.AILevel.NONE)
            throw new FormatException($"The computer has no level \"{words[4]}\": write 1 to {(int)fighterAIConst.AILevel.EXPERT}, or a name such as HARD.");

        await LoadData();
        GlobalModel model = GlobalModel.I;
        GameRunModel run = GameRunModel.I;
        run.gameMode = mode;
        run.currentSetting.comLevel = (int)level;
        FightModeData fight = run.fightModeData;
        if (run.gameMode == GameConst.GameMode.CUSTOM)
        {
            ChallengeService.I.Init(model.ChallengeConfigDatabase);
            List<string> stages = model.ChallengeConfigDatabase.stageConfigs.ConvertAll(static stage => stage.stageId);
            string stage = Known(Word(0, stages[0]), "challenge", stages);
            ChallengeService.I.LoadAndStart(stage, ChallengeService.I.GetStageConfig(stage)?.fixedFighterId);
            return;
        }
        fight.playerGroup.SetSelectFighters(Team(Word(0, "raskel")), model.fZModel.GetSelectList().FirstOrDefault());
        fight.enemyGroup.SetSelectFighters(Team(Word(1, "sellum")), model.fZModel.GetSelectList().LastOrDefault());
        fight.mapSelect = model.mapModel.GetMapParam(Known(Word(2, "desert"), "stage", model.mapModel.GetAllMapParams().Select(static map => map.id)));
        await GlobalCtrl.I.LoadGameAssets();
        GlobalCtrl.I.LoadScene(SceneNames.Fight);
    }

    private static List<FighterBaseParam> Team(string names)
    {
        FighterModel fighters = GlobalModel.I.fighterModel;
        return [.. names.Split('+').Select(name => fighters.GetFighterParam(Known(name, "fighter", fighters.getAllFighterIds())))];
    }

    private static string Known(string name, string what, IEnumerable<string> names) => names.Contains(name) ? name
        : throw new FormatException($"No {what} is called \"{name}\": write one of {string.Join(", ", names)}.");

    /// <summary>What every fight needs, with the usual settings.</summary>
    public static async Task LoadData()
    {
        await StartData.Load();
        AdsService.I.Init(static _ => { });
        GlobalAudioCtrl.I?.init();
        GlobalModel.I.gameSettingModel.InitDefault();
        GameRunModel.I.init();
    }
}

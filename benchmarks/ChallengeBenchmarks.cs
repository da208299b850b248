using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Effects.Data;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage.Data;
using Yearlight.Battle.Templates;
using Yearlight.Data.Challenge;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Data;
using Yearlight.Fighters.Loading;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Modes.Challenge;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using static Yearlight.Input.Computer.fighterAIConst;

namespace Yearlight.Benchmarks;

/// <summary>How hard each challenge is: the computer plays them all in the player's place. Run it after changing their waves.</summary>
internal static class ChallengeBenchmarks
{
    private const int Runs = 6;
    private const double LongestRun = 400;

    private static readonly AILevel[] Players = [AILevel.MEDIUM, AILevel.VERY_HARD];

    public static void Run()
    {
        LoadData();
        foreach (ChallengeStageConfig stage in GlobalModel.I.ChallengeConfigDatabase.stageConfigs)
            foreach (AILevel level in Players) Report(stage, level);
    }

    private static void LoadData()
    {
        GameAssets.Install();
        FighterTemplates.Install();
        FightTemplates.Install();
        GlobalModel model = GlobalModel.I;
        Bundle data = Bundles.Find("gamedata")!;
        model.fighterModel = data.Get<FighterModel>("FighterModel")!;
        model.mapModel = data.Get<MapModel>("MapModel")!;
        model.gameConfigModel = data.Get<GameConfigModel>("GameConfigModel")!;
        model.fighterAI = data.Get<TextAsset>("fighterAI")!;
        model.fighterAILevelConfigModel = data.Get<FighterAILevelConfigModel>("aiLevels")!;
        model.ChallengeConfigDatabase = data.Get<ChallengeConfigDatabase>("ChallengeConfigDatabase")!;
        EffectCtrl.DEFINE = AssetIds.Find<EffectDefine>("effectDefine");
    }

    private static void Report(ChallengeStageConfig stage, AILevel level)
    {
        (int won, double seconds, double life, double waves) = (0, 0, 0, 0);
        for (int seed = 0; seed < Runs; seed++)
        {
            (bool isWon, double time, double left, int wave) = Play(stage, level, seed);
            (won, seconds, life, waves) = (won + (isWon ? 1 : 0), seconds + time, life + left, waves + wave);
        }
        Console.WriteLine($"{stage.stageId,-16} {level,-10} won {won}/{Runs}  {seconds / Runs,4:0} s  life left {life / Runs,4:0%}  wave {waves / Runs:0.0}/{stage.waves.Count}");
    }

    private static (bool IsWon, double Seconds, double Life, int Wave) Play(ChallengeStageConfig stage, AILevel level, int seed)
    {
        FighterAICtrl.Chance = Core.Collections.ListUtils.Random = new Random(seed);
        using HeadlessGame game = new();
        GameRunModel.I.init();
        MapBaseParam map = GlobalModel.I.mapModel.GetMapParam(stage.mapId);
        ChallengeService.I.Begin(stage, ResUtils.GetFighterAsset(GlobalModel.I.fighterModel.GetFighterParam(stage.fixedFighterId))!, map);
        ChallengeModeCtrl mode = new();
        FightLayers.Name(game.Host.World.Layers);
        game.Host.World.Add(new SceneObject("managers", new GlobalCtrl()));
        game.Host.World.Add(new SceneObject("fight", new GameCtrl(host: new TestFightHost(mode))));
        game.RunFrames(1);
        FighterMain player = mode.Player!;
        player.inputer = new AIInput();
        FighterAICtrl ai = player.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = level;
        ai.enableAI();

        // The word at the beginning is over, then the fight runs until somebody has won.
        game.RunUntil(mode.PauseAble, 10);
        double start = game.Host.Clock.Time;
        game.RunUntil(() => !mode.PauseAble(), LongestRun);
        double seconds = game.Host.Clock.Time - start, life = (double)player.runData.hpPercent;
        game.RunFrames(300);
        bool isWon = player.state.actionState == FighterActionState.WIN;
        int wave = mode.GetStageCtrl()!.GetCurrentWaveIndex();
        game.Host.World.Clear();
        return (isWon, seconds, life, wave);
    }
}

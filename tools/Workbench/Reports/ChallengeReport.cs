using System.Globalization;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Challenge;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Modes.Challenge;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// How hard each challenge is: the computer plays them all in the player's place. Run it after changing their waves, or how
/// strong fighters are: "challenges 40", "challenges 40 VERY_HARD", "challenges 10 MEDIUM keeper". With "fit" in front it looks for the
/// playerBirthHp with which each is won as often as its place in the list wants: from nine times in ten down to one time in seven.
/// </summary>
internal static class ChallengeReport
{
    private const double LongestRun = 400;

    private static readonly GlobalModel Data = LoadData();

    public static void Write(string[] words)
    {
        bool fits = words is ["fit", ..];
        if (fits) words = words[1..];
        int runs = words.Length > 0 ? int.Parse(words[0], CultureInfo.InvariantCulture) : 40;
        AILevel level = words.Length > 1 ? Enum.Parse<AILevel>(words[1]) : AILevel.MEDIUM;
        List<ChallengeStageConfig> stages = Data.ChallengeConfigDatabase.stageConfigs;
        for (int i = 0; i < stages.Count; i++)
        {
            if (words.Length >= 3 && words[2] != stages[i].stageId) continue;
            if (fits) Fit(stages[i], level, runs, wanted: float.Lerp(0.9f, 0.15f, i / (stages.Count - 1f)));
            Write(stages[i], level, runs);
        }
    }

    private static void Fit(ChallengeStageConfig stage, AILevel level, int runs, float wanted)
    {
        for ((int low, int high) = (4, 90); high - low > 1;)
        {
            int middle = (low + high) / 2;
            stage.playerBirthHp = middle * 100;
            if (Enumerable.Range(0, runs).Count(seed => Play(stage, level, seed).IsWon) < wanted * runs) low = middle;
            else high = middle;
            stage.playerBirthHp = high * 100;
        }
        Console.Write($"playerBirthHp {stage.playerBirthHp}  ");
    }

    private static GlobalModel LoadData()
    {
        GameAssets.Install();
        Bundle data = Bundles.Find("gamedata")!;
        return new GlobalModel
        {
            fighterModel = data.Get<FighterModel>("FighterModel")!,
            mapModel = data.Get<MapModel>("MapModel")!,
            gameConfigModel = data.Get<GameConfigModel>("GameConfigModel")!,
            fighterAI = data.Get<TextAsset>("fighterAI")!,
            fighterAILevelConfigModel = data.Get<FighterAILevelConfigModel>("aiLevels")!,
            ChallengeConfigDatabase = data.Get<ChallengeConfigDatabase>("ChallengeConfigDatabase")!,
        };
    }

    private static void Write(ChallengeStageConfig stage, AILevel level, int runs)
    {
        (int won, double seconds, double life, double waves, int most) = (0, 0, 0, 0, 0);
        for (int seed = 0; seed < runs; seed++)
        {
            (bool isWon, double time, double left, int wave, int crowd) = Play(stage, level, seed);
            (won, seconds, life, waves, most) = (won + (isWon ? 1 : 0), seconds + time, life + left, waves + wave, Math.Max(most, crowd));
        }
        Console.WriteLine($"{stage.stageId,-16} {level,-10} won {(double)won / runs,4:0%}  {seconds / runs,4:0} s  life left {life / runs,4:0%}  "
            + $"wave {waves / runs:0.0}/{stage.waves.Count}  at most {most} enemies");
    }

    private static (bool IsWon, double Seconds, double Life, int Wave, int Crowd) Play(ChallengeStageConfig stage, AILevel level, int seed)
    {
        FighterAICtrl.Chance = Core.Collections.ListUtils.Random = new Random(seed);
        using HeadlessGame game = new();
        game.Host.Provide(Data);
        EffectCtrl.DEFINE = AssetIds.Find<EffectDefine>("effectDefine");      // without it hits do not stop the fight for a moment; its end forgets it
        GameRunModel.I.init();
        MapBaseParam map = Data.mapModel.GetMapParam(stage.mapId);
        ChallengeService.I.Begin(stage, ResUtils.GetFighterAsset(Data.fighterModel.GetFighterParam(stage.fixedFighterId))!, map);
        ChallengeModeCtrl mode = new();
        FightLayers.Name(game.Host.World.Layers);
        game.Host.World.Add(new SceneObject("managers", new GlobalCtrl()));
        game.Host.World.Add(new SceneObject("fight", new GameCtrl(host: new TestFightHost(mode))));
        game.RunFrames(1);
        FighterMain player = mode.Player!;
        ContentOpponent.Lead(player, level);

        // The word at the beginning is over, then the fight runs until somebody has won.
        game.RunUntil(mode.PauseAble, 10);
        double start = game.Host.Clock.Time;
        int crowd = 0;
        game.RunUntil(() =>
        {
            crowd = Math.Max(crowd, mode.RunData!.stageData.AliveEnemyCount());
            return !mode.PauseAble();
        }, LongestRun);
        double seconds = game.Host.Clock.Time - start, life = (double)player.runData.hpPercent;
        game.RunFrames(300);
        bool isWon = player.state.actionState == FighterActionState.WIN;
        int wave = mode.GetStageCtrl()!.GetCurrentWaveIndex();
        game.Host.World.Clear();
        return (isWon, seconds, life, wave, crowd);
    }
}

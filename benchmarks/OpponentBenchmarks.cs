using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Input;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using static Yearlight.Input.Computer.fighterAIConst;

namespace Yearlight;

/// <summary>
/// How strong each level of the computer opponent is, at two display rates: against the middle level, and against somebody
/// who only walks up and strikes. Run it after changing the opponent's data or the fighter's moves.
/// </summary>
internal static class OpponentBenchmarks
{
    private const string Fighter = "raskel";
    private const int Fights = 50;
    private const double LongestFight = 90;

    private static readonly int[] FrameRates = [60, 144];

    public static void Run()
    {
        Console.WriteLine($"{Fights} fights each; mean damage dealt and taken");
        foreach (AILevel level in Enum.GetValues<AILevel>().Where(static level => level != AILevel.NONE))
        {
            foreach (int rate in FrameRates) Report($"{level} against {AILevel.MEDIUM}, {rate} Hz", level, AILevel.MEDIUM, rate);
            Report($"{level} against plain strikes", level, AILevel.NONE, FrameRates[0]);
        }
    }

    private static void Report(string name, AILevel left, AILevel right, int frameRate)
    {
        double dealt = 0, taken = 0;
        for (int seed = 0; seed < Fights; seed++)
        {
            using HeadlessFight fight = ContentFighters.Fight(Fighter, Fighter);
            (double Dealt, double Taken) result = Play(fight, left, right, frameRate, seed);
            (dealt, taken) = (dealt + result.Dealt, taken + result.Taken);
        }
        Console.WriteLine($"{name,-36} {dealt / Fights,5:0} {taken / Fights,5:0}");
    }

    private static (double Dealt, double Taken) Play(HeadlessFight fight, AILevel left, AILevel right, int frameRate, int seed)
    {
        Bundle data = Bundles.Find("gamedata")!;
        GlobalModel.I.fighterAI = data.Get<TextAsset>("fighterAI")!;
        GlobalModel.I.fighterAILevelConfigModel = data.Get<FighterAILevelConfigModel>("aiLevels")!;
        FighterAICtrl.Chance = new Random(seed);
        Drive(fight.Left, left);
        if (right != AILevel.NONE) Drive(fight.Right, right);
        double full = (double)fight.Left.runData.hp;
        for (double time = 0; time < LongestFight && fight.Left.isAlive && fight.Right.isAlive; time += 1.0 / frameRate)
        {
            if (right == AILevel.NONE) Strike(fight.Right, fight.Left, time);
            GameHost.I.Loop.Turn(1.0 / frameRate);
        }
        return (full - (double)fight.Right.runData.hp, full - (double)fight.Left.runData.hp);
    }

    private static void Drive(FighterMain fighter, AILevel level)
    {
        fighter.inputer = new AIInput();
        FighterAICtrl ai = fighter.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = level;
        ai.enableAI();
    }

    /// <summary>Holds the key towards the target, and near it strikes five times a second.</summary>
    private static void Strike(FighterMain fighter, FighterMain target, double time)
    {
        double way = (double)(target.GetPos().X - fighter.GetPos().X);
        int keys = 1 << (int)(way > 0 ? FighterKey.D : FighterKey.A);
        if (Math.Abs(way) < 3 && time % 0.2 < 0.1) keys |= 1 << (int)FighterKey.J;
        ((OLInput)fighter.inputer!).setInputData((short)keys);
    }
}

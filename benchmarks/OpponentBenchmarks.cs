using System.Runtime.CompilerServices;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Fighters.Data;
using Yearlight.Fixtures;
using Yearlight.Input;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using static Yearlight.Input.Computer.fighterAIConst;

namespace Yearlight.Benchmarks;

/// <summary>
/// How strong each level of the computer opponent is, at two display rates: against the middle level, against somebody who
/// only walks up and strikes, against the level below, and against people; then what the middle level makes of its moves.
/// Run it after changing the opponent's data, which it reads from the folder "content", or a fighter's moves: "opponents",
/// "opponents ysra", "opponents ysra tavo 20", "opponents ysra tavo 20 people" for the people alone. "opponents all 40" says
/// which share of 40 fights each fighter wins against each other one; "opponents all 40 ysra" only what Ysra wins.
/// </summary>
internal static class OpponentBenchmarks
{
    private const double LongestFight = 90;

    private static readonly int[] FrameRates = [60, 144];

    private static readonly SortedDictionary<FighterActionState, int> Done = [];

    private static string _left = "raskel";
    private static string _right = "raskel";
    private static int _fights = 50;

    /// <param name="words">The fighter, the other one, and how many fights, "people"; each may be left out.</param>
    public static void Run(string[] words)
    {
        if (words is ["all", ..])
        {
            ReportShares(words.Length > 1 ? int.Parse(words[1]) : 40, words.Length > 2 ? words[2..] : ContentFighters.Everybody);
            return;
        }
        if (words.Length > 0) _left = _right = words[0];
        if (words.Length > 1) _right = words[1];
        if (words.Length > 2) _fights = int.Parse(words[2]);
        Console.WriteLine($"{_left} against {_right}, {_fights} fights each; mean damage dealt and taken, fights won");
        if (words.Length > 3)
        {
            ReportPeople();
            return;
        }
        foreach (AILevel level in Enum.GetValues<AILevel>().Where(static level => level != AILevel.NONE))
        {
            foreach (int rate in FrameRates) Report($"{level} against {AILevel.MEDIUM}, {rate} Hz", level, AILevel.MEDIUM, rate);
            Report($"{level} against plain strikes", level, AILevel.NONE, FrameRates[0]);
            if (level > AILevel.VERY_EASY) Report($"{level} against {level - 1}", level, level - 1, FrameRates[0]);
        }
        ReportPeople();
        Done.Clear();
        Report("What the middle level does", AILevel.MEDIUM, AILevel.MEDIUM, FrameRates[0]);
        Console.WriteLine(string.Join(", ", Done.Select(static done => $"{done.Key} {(double)done.Value / _fights:0.0}")) + " in a fight");
    }

    /// <summary>The share in percent that the fighter of a row wins against that of a column, both led by the middle level.</summary>
    private static void ReportShares(int fights, string[] rows)
    {
        Console.WriteLine(string.Concat(ContentFighters.Everybody.Prepend("").Append("mean").Select(static name => $"{name,8}")));
        Dictionary<(string, string), double> shares = [];
        foreach (string row in rows)
        {
            Console.Write($"{row,8}");
            foreach (string other in ContentFighters.Everybody)
            {
                if (other != row) shares[(row, other)] = shares.TryGetValue((other, row), out double lost) ? 100 - lost : ShareWon(row, other, fights);
                Console.Write(other == row ? $"{"-",8}" : $"{shares[(row, other)],8:0}");
            }
            Console.WriteLine($"{ContentFighters.Everybody.Where(other => other != row).Average(other => shares[(row, other)]),8:0}");
        }
    }

    /// <summary>Each fight is fought twice, the second time with changed sides, so that no side counts.</summary>
    private static double ShareWon(string fighter, string other, int fights)
    {
        double won = 0;
        for (int i = 0; i < fights; i++)
        {
            bool onLeft = i % 2 == 0;
            using HeadlessFight fight = onLeft ? ContentFighters.Fight(fighter, other) : ContentFighters.Fight(other, fighter);
            (double dealt, double taken) = Play(fight, AILevel.MEDIUM, AILevel.MEDIUM, FrameRates[0], seed: i / 2, skill: null);
            won += dealt == taken ? 0.5 : dealt > taken == onLeft ? 1 : 0;
        }
        return 100 * won / fights;
    }

    private static void ReportPeople()
    {
        foreach (PersonSkill skill in PersonSkill.All)
        {
            foreach (AILevel level in Enum.GetValues<AILevel>().Where(static level => level != AILevel.NONE))
                Report($"{level} against {skill.Name}", level, AILevel.NONE, FrameRates[0], skill);
        }
    }

    private static void Report(string name, AILevel left, AILevel right, int frameRate, PersonSkill? skill = null)
    {
        double dealt = 0, taken = 0, won = 0;
        for (int seed = 0; seed < _fights; seed++)
        {
            using HeadlessFight fight = ContentFighters.Fight(_left, _right);
            (double Dealt, double Taken) result = Play(fight, left, right, frameRate, seed, skill);
            (dealt, taken) = (dealt + result.Dealt, taken + result.Taken);
            if (result.Dealt > result.Taken) won++;
        }
        Console.WriteLine($"{name,-36} {dealt / _fights,5:0} {taken / _fights,5:0} {won / _fights,5:0%}");
    }

    internal static (double Dealt, double Taken) Play(HeadlessFight fight, AILevel left, AILevel right, int frameRate, int seed, PersonSkill? skill)
    {
        ReadOpponent();
        FighterAICtrl.Chance = new Random(seed);
        Drive(fight.Left, left);
        if (right != AILevel.NONE) Drive(fight.Right, right);
        if (skill != null) fight.Right.ActiveAI();                        // a person sees how far the arms reach
        Person? person = skill == null ? null : new Person(skill, fight.Right, fight.Left, new Random(seed + 1));
        double full = (double)fight.Left.runData.hp;
        FighterActionState doing = fight.Left.state.actionState;
        for (double time = 0; time < LongestFight && fight.Left.isAlive && fight.Right.isAlive; time += 1.0 / frameRate)
        {
            if (person != null) person.Play(time);
            else if (right == AILevel.NONE) Strike(fight.Right, fight.Left, time);
            GameHost.I.Loop.Turn(1.0 / frameRate);
            if (fight.Left.state.actionState != doing) Count(doing = fight.Left.state.actionState);
        }
        return (full - (double)fight.Right.runData.hp, full - (double)fight.Left.runData.hp);
    }

    private static void Count(FighterActionState state) => Done[state] = Done.GetValueOrDefault(state) + 1;

    /// <summary>What the computer opponent knows, as it stands in the folder "content".</summary>
    internal static void ReadOpponent()
    {
        GlobalModel.I.fighterAI = new TextAsset("fighterAI", Data("fighterAI.json"));
        GlobalModel.I.fighterAILevelConfigModel = RecordReader.Read<FighterAILevelConfigModel>(new RecordText("aiLevels", Data("aiLevels.json")), strict: true);
    }

    private static byte[] Data(string file, [CallerFilePath] string here = "") =>
        File.ReadAllBytes(Path.Combine(Path.GetDirectoryName(here)!, "../content/data", file));

    internal static void Drive(FighterMain fighter, AILevel level)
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

using Yearlight.Fixtures;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Workbench.People;

/// <summary>Everybody who can lead a fighter, by name: people with a plan, and the levels of the computer.</summary>
internal static class Players
{
    /// <summary>The usual good play, against which everything is measured.</summary>
    public const string Good = "good";

    /// <summary>People who play as the game is meant, from the first evening on.</summary>
    public static readonly string[] Skills = ["beginner", "player", Good];

    /// <summary>People who believe in a single thing. None of it may beat good play, but for standing: good play runs into it.</summary>
    public static readonly string[] Plans = ["mash", "stands", "low", "rise", "rush", "throws", "jumps", "shots", "runs", "guards"];

    public static readonly string[] Levels = [.. Enum.GetValues<AILevel>().Where(static level => level != AILevel.NONE).Select(static level => level.ToString())];

    private static readonly Dictionary<string, Func<Seat, Person>> People = new()
    {
        ["beginner"] = static seat => new AllRounder(seat, Skill.Beginner),
        ["player"] = static seat => new AllRounder(seat, Skill.Player),
        [Good] = static seat => new AllRounder(seat, Skill.Good),
        ["mash"] = static seat => new OneTrick(seat, Keys.J, reach: 1.7),
        ["stands"] = static seat => new OneTrick(seat, Keys.J, reach: double.PositiveInfinity),
        ["low"] = static seat => new OneTrick(seat, Keys.S | Keys.J, reach: 1.8, pace: 0.2),
        ["rise"] = static seat => new OneTrick(seat, Keys.S | Keys.U, reach: 1.8, pace: 0.2),
        ["rush"] = static seat => new OneTrick(seat, Keys.W | Keys.U, reach: 4.2, pace: 0.2),
        ["throws"] = static seat => new OneTrick(seat, Keys.J, reach: 1.25, holdsOn: true),
        ["jumps"] = static seat => new Jumper(seat),
        ["shots"] = static seat => new Shooter(seat),
        ["runs"] = static seat => new Runner(seat),
        ["guards"] = static seat => new Defender(seat),
    };

    public static bool Has(string name) => People.ContainsKey(name) || Levels.Contains(name);

    /// <summary>Seats the player of this name; null: the computer sits there and plays by itself.</summary>
    public static Person? Seat(string name, Seat seat)
    {
        if (People.TryGetValue(name, out Func<Seat, Person>? sit)) return sit(seat);
        ContentOpponent.Lead(seat.Fight.Mode.Fighters[seat.Side], Enum.Parse<AILevel>(name));
        return null;
    }
}

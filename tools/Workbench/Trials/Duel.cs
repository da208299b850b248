using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Platform;
using Yearlight.Workbench.People;

namespace Yearlight.Workbench.Trials;

/// <summary>Who leads which fighter.</summary>
internal readonly record struct Corner(string Player, string Fighter);

/// <summary>A whole fight between two players.</summary>
internal static class Duel
{
    private const double Longest = 90, Frame = 1 / 60.0;

    /// <param name="look">Sees every display frame and its length.</param>
    /// <param name="prepare">Changes the fighters before they begin.</param>
    public static DuelResult Play(Corner left, Corner right, int seed, Action<HeadlessFight, double>? look = null, Action<HeadlessFight>? prepare = null)
    {
        using HeadlessFight fight = ContentFighters.Fight(left.Fighter, right.Fighter);
        prepare?.Invoke(fight);
        FighterAICtrl.Chance = new Random(seed);
        Person? one = Players.Seat(left.Player, new Seat(fight, 0, new Random(2 * seed + 1)));
        Person? other = Players.Seat(right.Player, new Seat(fight, 1, new Random(2 * seed + 2)));
        double time = 0;
        for (; time < Longest && fight.Left.isAlive && fight.Right.isAlive; time += Frame)
        {
            one?.Play(time);
            other?.Play(time);
            GameHost.I.Loop.Turn(Frame);
            look?.Invoke(fight, Frame);
        }
        return new DuelResult(fight.Left.Life, fight.Right.Life, time);
    }

    /// <summary>The share that the first one wins, in percent. Sides change after each fight, so that none counts.</summary>
    /// <param name="corners">Who meets in the fight of this number.</param>
    public static double Share(int fights, Func<int, (Corner One, Corner Other)> corners)
    {
        double won = 0;
        for (int i = 0; i < fights; i++)
        {
            (Corner one, Corner other) = corners(i);
            won += i % 2 == 0 ? Play(one, other, i).WonByLeft : 1 - Play(other, one, i).WonByLeft;
        }
        return 100 * won / fights;
    }
}

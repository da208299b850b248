using Yearlight.Input;

namespace Yearlight.Benchmarks.Proof;

/// <summary>
/// The keys of one player who plays without a plan, but as people do: he mostly goes for the other, holds keys for a moment,
/// and likes simple attacks better than rare ones. A seed gives the same keys everywhere.
/// </summary>
public sealed class KeyScript(int seed, bool startsLeft)
{
    /// <summary>What he does, how often, and for how many logic frames at most. F goes for the other player, B away from him.</summary>
    private static readonly (string Keys, int Weight, int Longest)[] Habits =
    [
        ("", 6, 12), ("F", 14, 25), ("B", 4, 15), ("S", 5, 20), ("J", 18, 25), ("F J", 5, 6), ("K", 4, 5), ("F K", 5, 8), ("L", 3, 4), ("F L", 5, 4),
        ("U", 6, 6), ("S U", 3, 6), ("W U", 3, 6), ("S J", 5, 6), ("W J", 5, 6), ("F U", 2, 5), ("I", 3, 5), ("W I", 2, 5), ("S I", 2, 5),
        ("O", 2, 3), ("J K", 1, 3), ("S L", 1, 3), ("W L", 1, 3), ("S K", 1, 4),
    ];

    private static readonly int Weights = Habits.Sum(habit => habit.Weight);

    private static readonly short[] ToTheRight = MasksFor(FighterKey.D, FighterKey.A), ToTheLeft = MasksFor(FighterKey.A, FighterKey.D);

    private readonly Random _random = new(seed);
    private short _held;
    private int _framesLeft;

    /// <summary>What he holds in the next logic frame: a bit for each key.</summary>
    public short Next()
    {
        if (_framesLeft-- > 0) return _held;
        int draw = _random.Next(Weights), habit = 0;
        while (draw >= Habits[habit].Weight) draw -= Habits[habit++].Weight;
        _framesLeft = _random.Next(Habits[habit].Longest);
        bool hasPassedHim = _random.Next(8) == 0;
        return _held = (startsLeft != hasPassedHim ? ToTheRight : ToTheLeft)[habit];
    }

    private static short[] MasksFor(FighterKey forward, FighterKey back) => [.. Habits.Select(habit =>
    {
        int mask = 0;
        foreach (string key in habit.Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            mask |= 1 << (int)(key == "F" ? forward : key == "B" ? back : Enum.Parse<FighterKey>(key));
        return (short)mask;
    })];
}

using Yearlight.Engine;

namespace Yearlight.Benchmarks.Proof;

/// <summary>What is played, and how the machine that plays it differs from others. Only the first three may change the fight.</summary>
public sealed record FightOptions
{
    public int Seed { get; init; } = 1;

    /// <summary>Logic frames in which players steer; as many matches as it takes.</summary>
    public int Frames { get; init; } = 6000;

    /// <summary>Two computer opponents instead of written keys.</summary>
    public bool Ai { get; init; }

    /// <summary>Display frames in a second of the real fight scene; 0: nobody watches.</summary>
    public int Display { get; init; }

    public string Effects { get; init; } = EffectLevel.BEST;

    /// <summary>The frames come late, ten at a time, as on a bad network.</summary>
    public bool Late { get; init; }

    /// <summary>The machine writes numbers as German does: 1.234,5.</summary>
    public bool Commas { get; init; }

    /// <summary>A file that takes every value of every frame.</summary>
    public string? Trace { get; init; }

    /// <summary>Reads "--seed 7 --ai --display 144"; an error names the word that it does not know.</summary>
    public static FightOptions Parse(ReadOnlySpan<string> words)
    {
        FightOptions options = new();
        for (int i = 0; i < words.Length; i++)
        {
            string word = words[i];
            string Value(ReadOnlySpan<string> words) => ++i < words.Length ? words[i] : throw new ArgumentException($"{word} needs a value.");
            options = word switch
            {
                "--seed" => options with { Seed = int.Parse(Value(words)) },
                "--frames" => options with { Frames = int.Parse(Value(words)) },
                "--ai" => options with { Ai = true },
                "--display" => options with { Display = int.Parse(Value(words)) },
                "--effects" => options with { Effects = Value(words) },
                "--late" => options with { Late = true },
                "--commas" => options with { Commas = true },
                "--trace" => options with { Trace = Value(words) },
                _ => throw new ArgumentException($"\"{word}\" is no option of a fight."),
            };
        }
        return options;
    }
}

using System.Globalization;

namespace Yearlight.Benchmarks.Online;

/// <summary>What is fought over which line. Times are those of the fights.</summary>
public sealed record OnlineOptions
{
    /// <summary>Pairs of players side by side.</summary>
    public int Pairs { get; init; } = 1;

    /// <summary>Rounds of each pair; the match in which they are reached is fought out.</summary>
    public int Rounds { get; init; } = 2;

    public int Seed { get; init; } = 1;

    /// <summary>Share of datagrams that are lost, and that come twice.</summary>
    public double Loss { get; init; } = 0.25;

    public double Doubling { get; init; } = 0.1;

    /// <summary>Shortest and longest way of a datagram, in seconds. Each takes its own time, so they overtake each other.</summary>
    public double ShortestWay { get; init; } = 0.04;

    public double LongestWay { get; init; } = 0.35;

    /// <summary>Now and then nothing gets through for up to so many seconds.</summary>
    public double Silence { get; init; }

    /// <summary>So many times as fast as real matches.</summary>
    public double Speed { get; init; } = 1;

    /// <summary>Of a player: where his room is.</summary>
    public int Port { get; init; }

    /// <summary>Of a player: he joins, instead of hosting.</summary>
    public bool IsGuest { get; init; }

    /// <summary>Reads "--pairs 4 --rounds 25 --loss 0.25"; an error names the word that it does not know.</summary>
    public static OnlineOptions Parse(ReadOnlySpan<string> words)
    {
        OnlineOptions options = new();
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "--guest")
            {
                options = options with { IsGuest = true };
                continue;
            }
            double value = i + 1 < words.Length ? double.Parse(words[i + 1], CultureInfo.InvariantCulture) : throw new ArgumentException($"{words[i]} needs a value.");
            options = words[i++] switch
            {
                "--pairs" => options with { Pairs = (int)value },
                "--rounds" => options with { Rounds = (int)value },
                "--seed" => options with { Seed = (int)value },
                "--loss" => options with { Loss = value },
                "--doubling" => options with { Doubling = value },
                "--shortest" => options with { ShortestWay = value },
                "--longest" => options with { LongestWay = value },
                "--silence" => options with { Silence = value },
                "--speed" => options with { Speed = value },
                "--port" => options with { Port = (int)value },
                string word => throw new ArgumentException($"\"{word}\" is no option of online fights."),
            };
        }
        return options;
    }
}

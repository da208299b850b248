using System.Globalization;
using Yearlight.Fixtures;

namespace Yearlight.Benchmarks.Proof;

/// <summary>Plays fights out of a seed, says in one number how they went, and how long a logic frame took.</summary>
internal static class FightProof
{
    public static void Run(FightOptions options)
    {
        if (options.Commas) CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = German();
        ulong hash = Remember(options);
        if (options.Display == 0) Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"hash {hash:x16}  {Time(options)}"));
        else Console.WriteLine($"hash {hash:x16}");
    }

    /// <summary>Made by hand, because the game carries no languages but its own.</summary>
    private static CultureInfo German()
    {
        CultureInfo language = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (language.NumberFormat.NumberDecimalSeparator, language.NumberFormat.NumberGroupSeparator) = (",", ".");
        return language;
    }

    /// <summary>Everything that decided the fights, over all frames.</summary>
    private static ulong Remember(FightOptions options)
    {
        ulong hash = 0;
        using StateTrace? trace = options.Trace == null ? null : new StateTrace(options.Trace);
        FrameCounter frames = new(options.Frames, game =>
        {
            hash = ulong.RotateLeft(hash, 5) ^ FrameText.HashOf(game);
            trace?.Write(game);
        });
        using ProofGame play = new(options, frames);
        while (frames.Count < options.Frames)
        {
            play.Step();
            play.Pause();
        }
        foreach (string error in play.Errors) Console.Error.WriteLine(error);
        return hash;
    }

    /// <summary>The same fights again, with nobody looking into them.</summary>
    private static string Time(FightOptions options)
    {
        (double[] times, long bytes) = FightCost.Measure(options);
        double perSecond = 1e6 * times.Length / times.Sum();
        Array.Sort(times);
        return string.Create(CultureInfo.InvariantCulture,
            $"frames/s {perSecond:F0}  bytes/frame {(double)bytes / times.Length:0.####}  median-us {times[times.Length / 2]:F1}  p99-us {times[times.Length * 99 / 100]:F1}  max-us {times[^1]:F1}  (played a second time; without what a round's last frame allocates)");
    }
}

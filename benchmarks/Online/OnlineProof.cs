using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Yearlight.Fixtures;

namespace Yearlight.Benchmarks.Online;

/// <summary>
/// Lets pairs of processes fight each other over lines as bad as wanted, and compares every logic frame that both have computed.
/// </summary>
public sealed class OnlineProof(Action<string> tell)
{
    private readonly ConcurrentDictionary<string, string> _frames = [];
    private int _equal;

    /// <summary>What went wrong: an error of a player, or the first frame in which a pair differs.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    public int EqualFrames => _equal;

    /// <summary>Frames that only one of a pair has fought.</summary>
    public int LoneFrames => _frames.Count;

    public int Rounds { get; private set; }

    /// <summary>Seconds for which a round stood still, at most: before its first frame, and later.</summary>
    public (double ToBegin, double Later) LongestWait { get; private set; }

    /// <summary>Seconds for which a line let nothing through, at most.</summary>
    public double LongestSilence { get; private set; }

    public static OnlineProof Run(OnlineOptions options, Action<string> tell)
    {
        OnlineProof proof = new(tell);
        Task.WaitAll([.. Enumerable.Range(0, options.Pairs).Select(pair => proof.Play(options, pair))]);
        tell(string.Create(CultureInfo.InvariantCulture,
            $"{proof.Rounds} rounds, {proof.EqualFrames} equal frames, {proof.LoneFrames} lone ones; the longest wait {proof.LongestWait.Later:F2} s, for a first frame {proof.LongestWait.ToBegin:F2} s; the longest silence {proof.LongestSilence:F2} s"));
        return proof;
    }

    private async Task Play(OnlineOptions options, int pair)
    {
        int port = FreePort.Udp(), seed = options.Seed + pair;
        using BadLine line = new(options, port, seed);
        string common = string.Create(CultureInfo.InvariantCulture, $"--seed {seed} --rounds {options.Rounds} --speed {options.Speed}");
        TaskCompletionSource host = new(), guest = new();
        Task both = Task.WhenAll(host.Task, guest.Task);
        await Task.WhenAll(Listen(pair, $"{common} --port {port}", host, both), Listen(pair, $"{common} --port {line.Port} --guest", guest, both));
        lock (_frames) LongestSilence = Math.Max(LongestSilence, line.LongestSilence);
        tell($"pair {pair} is done");
    }

    /// <param name="done">The player has fought all his matches, or is gone.</param>
    /// <param name="both">Until then each still needs the other's answers.</param>
    private async Task Listen(int pair, string options, TaskCompletionSource done, Task both)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Yearlight.Benchmarks");
        ProcessStartInfo start = new("dotnet",
            ["exec", "--runtimeconfig", program + ".runtimeconfig.json", program + ".dll", "online-player", .. options.Split(' ')])
        {
            RedirectStandardError = true, RedirectStandardOutput = true, RedirectStandardInput = true,
        };
        using Process process = Process.Start(start)!;
        Task<string> log = process.StandardError.ReadToEndAsync();
        Task end = both.ContinueWith(_ => process.StandardInput.Close(), TaskScheduler.Default);
        while (await process.StandardOutput.ReadLineAsync() is { } line)
            if (line == OnlinePlayer.Done) done.TrySetResult();
            else Take(pair, line.Split(' '));
        done.TrySetResult();
        await end;
        await process.WaitForExitAsync();
        if (process.ExitCode == 0) return;
        string file = Path.Combine(Path.GetTempPath(), $"yearlight-online{options.Replace(" ", "")}.txt");
        await File.WriteAllTextAsync(file, await log);
        Note($"pair {pair} did not end well: {file}");
    }

    private void Note(string fault)
    {
        Faults.Enqueue(fault);
        tell(fault);
    }

    private static double Seconds(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private void Take(int pair, string[] words)
    {
        if (words is ["waited", var toBegin, var later])
        {
            lock (_frames) LongestWait = (Math.Max(LongestWait.ToBegin, Seconds(toBegin)), Math.Max(LongestWait.Later, Seconds(later)));
            return;
        }
        string frame = $"pair {pair}, match {words[0]}, round {words[1]}, frame {words[2]}", hash = words[3];
        if (_frames.TryAdd(frame, hash)) return;
        _frames.TryRemove(frame, out string? other);
        if (other == hash) Interlocked.Increment(ref _equal);
        else if (Faults.IsEmpty) Note($"{frame}: {other} here, {hash} there");
        if (words[2] == "1") lock (_frames) Rounds++;
    }
}

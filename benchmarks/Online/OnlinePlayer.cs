using System.Diagnostics;
using System.Globalization;
using Yearlight.Engine.Run;
using Yearlight.Fixtures.Machines;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform;
using Yearlight.Platform.Loop;

namespace Yearlight.Benchmarks.Online;

/// <summary>
/// One of two players, in a process of his own: he hosts a room or joins it, and fights one match after the other. He writes a line
/// for each logic frame, "match round frame hash", and one for each match: "waited", with the most seconds in which a round waited
/// for its first frame, and later.
/// </summary>
internal sealed class OnlinePlayer : IDisposable
{
    /// <summary>While this machine has no time for the game, the player's patience does not run out.</summary>
    private const double LongestFrame = 0.1;

    private const double Frame = 1.0 / 60, LongestMatch = 600;

    /// <summary>Said after the last match. The other may still need an answer, so the player stays until nobody writes to him any more.</summary>
    public const string Done = "done";

    private static readonly string[] Fighters = ["raskel", "sellum", "sellum,raskel", "raskel,sellum"];

    private readonly OnlineOptions _options;
    private readonly Machine _machine;
    private readonly Stopwatch _time = Stopwatch.StartNew();
    private double _now, _last;
    private int _match, _rounds;

    private OnlinePlayer(OnlineOptions options)
    {
        _options = options;
        KcpSettings settings = new() { Port = (ushort)options.Port };
        _machine = new Machine(isWatched: false, options.Seed * 2 + (options.IsGuest ? 1 : 0), static heard => new HeardNetwork(heard), settings, TellFrame);
    }

    public static void Run(OnlineOptions options)
    {
        OLLogger.logDebug = true;
        Log.Written += static (_, text) => Console.Error.WriteLine($"{DateTime.Now:mm:ss.fff} {text}");
        using OnlinePlayer player = new(options);
        player.Meet();
        while (player._rounds < options.Rounds) player.PlayMatch();
        Console.WriteLine(Done);
        Task end = Task.Run(static () => Console.In.ReadToEnd());
        player.Run(until: () => end.IsCompleted, atMost: 120);
    }

    public void Dispose() => _machine.Dispose();

    private void Meet()
    {
        if (_options.IsGuest) _machine.JoinRoom("127.0.0.1");
        else _machine.OpenRoom();
        Expect("they meet", () => _machine.Players == 2, 60);
    }

    /// <summary>Both draw the same fighters.</summary>
    private void PlayMatch()
    {
        Random plan = new(_options.Seed * 1000 + ++_match);
        string left = Fighters[plan.Next(Fighters.Length)], right = Fighters[plan.Next(Fighters.Length)];
        if (left.Contains(',') != right.Contains(',')) right = left;
        _machine.Prepare(left, right, roundTime: 12 + plan.Next(20), lifeRate: 0.2f + plan.Next(5) * 0.2f);
        Expect("the fight is loaded", () => !_machine.IsBusy, 120);
        if (_options.IsGuest)
        {
            _machine.Ready();
        }
        else
        {
            Expect("the guest is ready", () => _machine.IsEverybodyReady, 60);
            _machine.Start();
        }
        Expect("the match begins", () => _machine.Scene == SceneNames.Fight, 60);
        Expect("the match ends", () => _machine.Scene != SceneNames.Fight, LongestMatch);
        Expect("the room is back", () => _machine.Scene == SceneNames.Online, 1);
        (int toBegin, int later) = _machine.Fights.LongestWait;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"waited {toBegin * Clock.FixedDelta:F2} {later * Clock.FixedDelta:F2}"));
        _machine.ReturnToRoom();
        Run(until: static () => false, atMost: 0.5);
    }

    private void TellFrame(int round, long frame, long[] numbers, Func<string> text)
    {
        if (frame == 1) _rounds++;
        ulong sum = 14695981039346656037;
        foreach (long number in numbers.AsSpan(1)) sum = (ulong.RotateLeft(sum, 7) ^ (ulong)number) * 1099511628211;      // the first is the seed, which has moved on
        Console.WriteLine($"{_match} {round} {frame} {sum:x16}");
    }

    private void Expect(string what, Func<bool> isSo, double atMost)
    {
        Run(isSo, atMost);
        if (!isSo()) throw new TimeoutException($"{(_options.IsGuest ? "The guest" : "The host")} waits in {_machine.Scene} until {what}, in match {_match}.");
    }

    private void Run(Func<bool> until, double atMost)
    {
        for (double end = _now + atMost; _now < end && !until();)
        {
            double left = _last + Frame - _time.Elapsed.TotalSeconds * _options.Speed;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left / _options.Speed));
            double last = _last;
            _last = _time.Elapsed.TotalSeconds * _options.Speed;
            _machine.Turn(_last - last, isPlaying: true);
            _now += Math.Min(_last - last, LongestFrame);
        }
    }
}

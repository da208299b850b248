using Yearlight.Engine.Run;
using Yearlight.Fixtures.Machines;

namespace Yearlight.Online.Machines;

/// <summary>
/// A host and a guest, each a whole game with its own display rate, joined by a cable that delays, reorders and loses. Time runs
/// only here, so each run is the same. Every logic frame that both have fought is compared.
/// </summary>
internal sealed class TwoMachines : IDisposable
{
    private const string HostAddress = "10.0.0.1", GuestAddress = "10.0.0.2";

    private readonly Random _weather = new(3);
    private readonly PriorityQueue<(dynamic To, int Port, string From, int FromPort, byte[] Datagram), double> _onTheWay = new();
    private readonly Dictionary<(int Round, long Frame), (string Who, long[] Numbers)> _unmatched = [];
    private readonly (dynamic Game, double Frame)[] _machines;
    private readonly double[] _times = [0, 0];

    public TwoMachines(double hostRate = 60, double guestRate = 60, bool isGuestWatched = false)
    {
        Host = Machine.Boot("host", false, 1, Send(HostAddress), Tell("host"));
        Guest = Machine.Boot("guest", isGuestWatched, 2, Send(GuestAddress), Tell("guest"));
        _machines = [(Host, 1 / hostRate), (Guest, 1 / guestRate)];
    }

    public dynamic Host { get; }

    public dynamic Guest { get; }

    /// <summary>Seconds of the way, and how much it varies.</summary>
    public double Delay { get; set; }

    public double Jitter { get; set; }

    /// <summary>Share of datagrams.</summary>
    public double Loss { get; set; }

    public bool IsCut { get; set; }

    /// <summary>A machine that stands still.</summary>
    public object? Frozen { get; set; }

    /// <summary>Frames that were equal on both.</summary>
    public int EqualFrames { get; private set; }

    /// <summary>Frames that only one of them has fought.</summary>
    public int LoneFrames => _unmatched.Count;

    /// <summary>The first frame that was not: which, and in what.</summary>
    public string? Difference { get; private set; }

    /// <summary>The highest round of which a frame was compared.</summary>
    public int Rounds { get; private set; }

    public bool IsBothIn(string scene) => Host.Scene == scene && Guest.Scene == scene;

    public double Now => _times.Min();

    /// <summary>Both load the same fight, open a room and join it, and begin.</summary>
    public void Fight(string left, string right, int roundTime = 60, float lifeRate = 1)
    {
        MeetInRoom(left, right, roundTime, lifeRate);
        Guest.Ready();
        Run(until: () => Host.IsEverybodyReady, atMost: 5);
        Host.Start();
        Run(until: () => IsBothIn(SceneNames.Fight), atMost: 5);
        Assert.True(IsBothIn(SceneNames.Fight), "they did not begin");
    }

    public void MeetInRoom(string left = "raskel", string right = "sellum", int roundTime = 60, float lifeRate = 1)
    {
        foreach ((dynamic game, _) in _machines)
            for (game.Prepare(left, right, roundTime, lifeRate); game.IsBusy; Thread.Sleep(1)) game.Turn(0, false);
        Host.OpenRoom();
        Run(until: () => Host.Players == 1, atMost: 5);
        Guest.JoinRoom(HostAddress);
        Run(until: () => Host.Players == 2 && Guest.Players == 2, atMost: 5);
        Assert.True(Host.Players == 2 && Guest.Players == 2, "they did not meet");
    }

    public void Run(double seconds) => Run(until: static () => false, seconds);

    /// <summary>Turns whichever machine is due next.</summary>
    public void Run(Func<bool> until, double atMost)
    {
        for (double end = Now + atMost; Now < end && !until();)
        {
            int next = _times[0] <= _times[1] ? 0 : 1;
            (dynamic game, double frame) = _machines[next];
            _times[next] += frame;
            DeliverUntil(_times[next]);
            if (!ReferenceEquals(game, Frozen)) game.Turn(frame, true);
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        Guest.Dispose();
    }

    private void DeliverUntil(double time)
    {
        while (_onTheWay.TryPeek(out var next, out double arrives) && arrives <= time)
        {
            _onTheWay.Dequeue();
            next.To.Deliver(next.Port, next.From, next.FromPort, next.Datagram);
        }
    }

    private Action<string, int, int, byte[]> Send(string from) => (to, port, fromPort, datagram) =>
    {
        if (IsCut || _weather.NextDouble() < Loss) return;
        double now = _times[from == HostAddress ? 0 : 1];
        _onTheWay.Enqueue((to == HostAddress ? Host : Guest, port, from, fromPort, datagram), now + Delay + _weather.NextDouble() * Jitter);
    };

    private Action<int, long, long[], Func<string>> Tell(string who) => (round, frame, numbers, text) =>
    {
        if (!_unmatched.Remove((round, frame), out var other))
        {
            _unmatched[(round, frame)] = (who, numbers);
            return;
        }
        if (other.Numbers.AsSpan(1).SequenceEqual(numbers.AsSpan(1))) EqualFrames++;            // the first is the seed, which has moved on
        else Difference ??= $"Round {round}, frame {frame}, at the {who}'s: {Compare(other.Numbers, numbers, text().Split('\n'))}";
        Rounds = round;
    };

    private static string Compare(long[] one, long[] two, string[] lines) =>
        string.Concat(Enumerable.Range(1, Math.Min(one.Length, two.Length) - 1).Where(i => one[i] != two[i]).Take(12).Select(i => $"\n  {lines[i].TrimEnd()}, not {one[i]}"));
}

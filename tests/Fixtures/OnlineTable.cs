using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform.Headless;

namespace Yearlight.Fixtures;

/// <summary>A host and its players in one process, on a network as bad as wanted, under a clock that runs only by <see cref="Run"/>.</summary>
public sealed class OnlineTable
{
    private readonly KcpSettings _settings = new();

    public OnlineTable()
    {
        Network = new BadNetwork(Time);
        Host = new ServerKCPService(new OnlineClock(Time), Network);
        Host.InitServer(_settings);
        Host.serverHandler += (type, param) => HostEvents.Add(param is ServEventCommParam gone ? $"{type} {gone.UserId}" : type.ToString());
    }

    public ManualTime Time { get; } = new(new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero));

    public BadNetwork Network { get; }

    public ServerKCPService Host { get; }

    /// <summary>What the host was told, in order; a player who is gone with its number.</summary>
    public List<string> HostEvents { get; } = [];

    public List<Seat> Seats { get; } = [];

    /// <summary>A player with a session of its own, not connected yet.</summary>
    public Seat AddSeat()
    {
        var seat = new Seat(new ClientKCPNetService(new ClientMsgEventManager(), new ClientGlobalParams(), new OnlineClock(Time), Network));
        seat.Session.InitClient(_settings);
        Seats.Add(seat);
        return seat;
    }

    /// <summary>A player who has registered with the host.</summary>
    public Seat Join()
    {
        Host.StartServer();
        Seat seat = AddSeat();
        seat.Session.Connect("127.0.0.1");
        RunUntil(() => seat.Session.IsConnect);
        return seat;
    }

    /// <summary>Display frames of 1/60 s on every machine; the host's comes first, as in the game.</summary>
    public void Run(double seconds, Action? eachFrame = null)
    {
        const float frame = 1 / 60f;
        for (double left = seconds; left > 0; left -= frame)
        {
            Time.Now += TimeSpan.FromSeconds(frame);
            Host.onUpdate(frame);
            foreach (Seat seat in Seats) seat.Session.onUpdate(frame);
            eachFrame?.Invoke();
            Host.onLateUpdate();
            foreach (Seat seat in Seats) seat.Session.onLateUpdate();
        }
    }

    public void RunUntil(Func<bool> isSo, double atMost = 20)
    {
        for (double left = atMost; left > 0 && !isSo(); left -= 0.1) Run(0.1);
        if (!isSo()) throw new TimeoutException($"Not so after {atMost} s.");
    }

    /// <summary>One player's session and what it was told.</summary>
    public sealed class Seat
    {
        public Seat(ClientKCPNetService session)
        {
            Session = session;
            session.clientNetHandler = (type, _) => Events.Add(type);
        }

        public ClientKCPNetService Session { get; }

        public List<ClientNetEventType> Events { get; } = [];
    }
}

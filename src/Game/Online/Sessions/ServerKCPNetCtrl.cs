using Yearlight.Online.Discovery;

namespace Yearlight.Online.Sessions;

/// <summary>
/// Hosts a room on this machine: it owns the host's session while there is one and shows the room to the local network.
/// The player who hosts takes part through an ordinary client, like a guest.
/// </summary>
public sealed class ServerKCPNetCtrl(OnlineSettings settings) : SceneSingletom<ServerKCPNetCtrl>
{
    public static readonly OLLogger log = new(ServType.SERVER);

    private readonly PlayerDiscovery playerDiscovery = new(settings.Discovery, settings.Kcp.Port);

    /// <summary>Makes what a host does in rooms and fights, in the order in which it works.</summary>
    public IReadOnlyList<Func<ServerKCPService, IServerLogic>> Logics { get; init; } = [];

    /// <summary>The host's session; none while no room is hosted.</summary>
    public ServerKCPService? serverService { get; private set; }

    /// <summary>A room is open.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Others on the local network can find it.</summary>
    public bool IsFindable => playerDiscovery.IsAnswering;

    public void InitServer()
    {
        if (serverService != null) return;
        log.Log("ServerKCPNetCtrl.InitServer");
        serverService = new ServerKCPService(new OnlineClock(GameHost.I.Clock.Wall), settings.Network);
        serverService.InitServer(settings.Kcp);
        foreach (Func<ServerKCPService, IServerLogic> make in Logics) serverService.AddLogic(make(serverService));
    }

    public void StartServer()
    {
        if (serverService == null) log.LogWarning("ServerKCPNetCtrl.StartServer :: serverService is null");
        else serverService.StartServer();
    }

    /// <summary>Ends the room: every guest is disconnected.</summary>
    public void StopServer()
    {
        if (serverService is not { } ending) return;
        log.Log("ServerKCPNetCtrl.StopServer");
        serverService = null;                                        // a listener that hears of the stop may stop it again
        IsActive = false;
        playerDiscovery.Stop();
        ending.StopServer();
        ending.Destroy();
    }

    /// <summary>The room is made.</summary>
    public void MakeActive()
    {
        log.Log("ServerKCPNetCtrl.MakeActive!");
        IsActive = true;
    }

    public void AddServerEventListener(ServerHandler handler)
    {
        if (serverService == null) log.LogError("AddServerEventListener :: serverService is null");
        else serverService.serverHandler += handler;
    }

    public void RemoveServerEventListener(ServerHandler handler)
    {
        if (serverService == null) log.LogWarning("RemoveServerEventListener :: serverService is null");
        else serverService.serverHandler -= handler;
    }

    /// <summary>Answers everybody on the local network who looks for rooms.</summary>
    /// <param name="fillAnswer">Puts the player's card and the room's into each answer.</param>
    public void StartDiscoveryServer(ProcessRequestHandler fillAnswer) => playerDiscovery.DiscoveryServer(fillAnswer);

    public void StopDiscoveryServer() => playerDiscovery.Stop();

    protected override void DisplayFrame()
    {
        serverService?.onUpdate(GameHost.I.Clock.DisplayDelta);
        playerDiscovery.Update();
    }

    protected override void LateFrame() => serverService?.onLateUpdate();

    protected override void Removed()
    {
        StopServer();
        playerDiscovery.Stop();
    }
}

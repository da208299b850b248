using Yearlight.Online.Discovery;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Online.Sessions;

/// <summary>How this machine reaches others. All players need the same ports.</summary>
public sealed record OnlineSettings
{
    public KcpSettings Kcp { get; init; } = new();

    public DiscoverySettings Discovery { get; init; } = new();

    /// <summary>What connections run on.</summary>
    public IDatagramNetwork Network { get; init; } = new UdpNetwork();

    /// <summary>
    /// The common settings, but for what the environment says: YEARLIGHT_PORT, the port of fights, and YEARLIGHT_SEARCH, the address
    /// that is asked for rooms in place of the whole local network.
    /// </summary>
    public static OnlineSettings FromEnvironment()
    {
        var settings = new OnlineSettings();
        if (ushort.TryParse(Environment.GetEnvironmentVariable("YEARLIGHT_PORT"), out ushort port))
            settings = settings with { Kcp = settings.Kcp with { Port = port } };
        if (System.Net.IPAddress.TryParse(Environment.GetEnvironmentVariable("YEARLIGHT_SEARCH"), out System.Net.IPAddress? address))
            settings = settings with { Discovery = settings.Discovery with { BroadcastAddress = address } };
        return settings;
    }
}

using System.Net;

namespace Yearlight.Online.Discovery;

/// <summary>How players find each other on the local network. All need the same port and handshake.</summary>
public sealed record DiscoverySettings
{
    public ushort Port { get; init; } = 47777;

    public IPAddress BroadcastAddress { get; init; } = IPAddress.Broadcast;

    /// <summary>Time between two questions.</summary>
    public TimeSpan Interval { get; init; } = TimeSpan.FromSeconds(3);

    /// <summary>The first 8 bytes of every datagram: other programs use the port too.</summary>
    public long Handshake { get; init; } = 0x31_54_48_47_4C_52_45_59;
}

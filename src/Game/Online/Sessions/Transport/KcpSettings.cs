namespace Yearlight.Online.Sessions.Transport;

/// <summary>How connections behave. Host and guests need the same port.</summary>
public sealed record KcpSettings
{
    /// <summary>Longest datagram: it passes every network unbroken.</summary>
    public const int Mtu = 1200;

    public ushort Port { get; init; } = 7777;

    /// <summary>One socket for both kinds of addresses.</summary>
    public bool DualMode { get; init; } = true;

    /// <summary>Lost segments are sent again soon, not politely.</summary>
    public bool NoDelay { get; init; } = true;

    /// <summary>Steps in which the other side is expected to answer, ms.</summary>
    public int Interval { get; init; } = 10;

    /// <summary>A connection that stays silent for this long is lost, ms.</summary>
    public int Timeout { get; init; } = 10_000;
    public int ReceiveBufferSize { get; init; } = 7_361_536;
    public int SendBufferSize { get; init; } = 7_361_536;

    /// <summary>A segment that so many later ones have overtaken is sent again at once.</summary>
    public int FastResend { get; init; } = 2;

    /// <summary>Segments kept while one before them is missing.</summary>
    public int ReceiveWindow { get; init; } = 4096;

    /// <summary>Segments on their way at a time.</summary>
    public int SendWindow { get; init; } = 4096;

    /// <summary>A segment sent this often without an answer ends the connection.</summary>
    public int MaxRetransmits { get; init; } = 40;

    /// <summary>The longest message in bytes.</summary>
    public static int GetMaxPacketSize(Channels channel) => channel == Channels.Reliable ? KcpLink.LongestMessage(KcpPackets.Space) : KcpPackets.Space;
}

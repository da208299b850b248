using System.Net;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>Compares what addresses say; the library's own comparison also minds how much room lies behind them.</summary>
internal sealed class SameAddress : IEqualityComparer<SocketAddress>
{
    public bool Equals(SocketAddress? one, SocketAddress? other) =>
        one != null && other != null && one.Buffer.Span[..one.Size].SequenceEqual(other.Buffer.Span[..other.Size]);

    public int GetHashCode(SocketAddress address) => address.GetHashCode();
}

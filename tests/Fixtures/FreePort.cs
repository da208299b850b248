using System.Net;
using System.Net.Sockets;

namespace Yearlight.Fixtures;

/// <summary>
/// Ports for a test's own servers. They lie below those that systems hand out by themselves, so that no other program's call takes one
/// between the look and the use, and begin at another place in each process.
/// </summary>
public static class FreePort
{
    private const int First = 20_000, Count = 12_000;

    private static int _next = Random.Shared.Next(Count);

    public static ushort Udp() => Find(SocketType.Dgram, ProtocolType.Udp);

    public static ushort Tcp() => Find(SocketType.Stream, ProtocolType.Tcp);

    private static ushort Find(SocketType type, ProtocolType protocol)
    {
        while (true)
        {
            int port = First + (Interlocked.Increment(ref _next) & int.MaxValue) % Count;
            try
            {
                using var probe = new Socket(AddressFamily.InterNetwork, type, protocol);
                probe.Bind(new IPEndPoint(IPAddress.Any, port));
                return (ushort)port;
            }
            catch (SocketException)
            {
                // Somebody has it.
            }
        }
    }
}

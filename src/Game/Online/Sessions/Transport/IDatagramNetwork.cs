using System.Net.Sockets;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>Where sockets come from: the machine's network, or one that a test makes as bad as it likes.</summary>
public interface IDatagramNetwork
{
    /// <summary>A socket that others can reach under this port.</summary>
    /// <exception cref="SocketException">The port is taken.</exception>
    IDatagramSocket Listen(KcpSettings settings);

    /// <summary>A socket to call others from, by addresses of this kind.</summary>
    IDatagramSocket Call(AddressFamily family, KcpSettings settings);
}

using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Yearlight.Spare.Online.Runtime;

/// <summary>Where this machine can be reached.</summary>
public static class NetworkUtils
{
    /// <summary>Its addresses in the networks that are up, but for the one that only it sees.</summary>
    public static List<string> GetAllIPv4Addresses() =>
    [
        .. NetworkInterface.GetAllNetworkInterfaces()
            .Where(static card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
            .SelectMany(static card => card.GetIPProperties().UnicastAddresses)
            .Where(static address => address.Address.AddressFamily == AddressFamily.InterNetwork)
            .Select(static address => address.Address.ToString()),
    ];
}

namespace Yearlight.Online.Discovery;

/// <summary>Somebody looks for rooms.</summary>
public sealed class DiscoveryRequest
{
    public string sender { get; set; } = "tester";

    internal static void Fields(DiscoveryCodec codec, DiscoveryRequest request) => request.sender = codec.Text(request.sender);
}

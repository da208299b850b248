using Yearlight.Online.Discovery;

namespace Yearlight.Online.Sessions;

/// <summary>How a try to connect goes: first perhaps (true, false), then once (true, true) or (false, false).</summary>
public delegate void ConnectHostHandler(bool isConnect, bool isInited);

/// <summary>A host on the local network has answered.</summary>
public delegate void FoundHostHandler(DiscoveryResponse response);

using Yearlight.Online.Protocol;

namespace Yearlight.Online.Sessions;

/// <summary>A message as the host received it.</summary>
/// <param name="msg">Its header, where it has one, names the true sender.</param>
/// <param name="connId">The connection it came on.</param>
/// <param name="userId">The registered player behind that connection; 0 only for the request to be registered.</param>
/// <param name="msgRecvTime">When it came, Unix time in ms.</param>
public readonly record struct ServerNetEventParam(BaseProtocol msg, int connId, byte userId, long msgRecvTime);

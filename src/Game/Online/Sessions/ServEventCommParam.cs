namespace Yearlight.Online.Sessions;

/// <summary>Who is gone.</summary>
/// <param name="UserId">0: the connection never registered.</param>
public sealed record ServEventCommParam(int ConnId, byte UserId);

namespace Yearlight.Spare.Online.Early;

/// <summary>Asks whether a machine takes calls.</summary>
public sealed record ConnectRequestMsg(string sender);

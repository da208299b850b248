namespace Yearlight.Spare.Online.Early;

/// <summary>Says whether it does.</summary>
public sealed record ConnectResponseMsg(bool isAgree);

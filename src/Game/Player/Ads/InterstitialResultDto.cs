namespace Yearlight.Player.Ads;

/// <summary>How an ad between two screens went.</summary>
public sealed record InterstitialResultDto(InterstitialEventType type, bool success, string? message = null) : BaseAdResultDto(success, message);

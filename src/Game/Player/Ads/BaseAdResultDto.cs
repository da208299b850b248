namespace Yearlight.Player.Ads;

/// <summary>How something with ads went.</summary>
public record BaseAdResultDto(bool success, string? message = null);

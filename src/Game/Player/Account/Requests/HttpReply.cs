namespace Yearlight.Player.Account.Requests;

/// <summary>An answer's text, or why there is none.</summary>
/// <param name="Status">The HTTP status; 0 when no answer came.</param>
public sealed record HttpReply(int Status, string Text, string? Error = null);

using System.Text.Json.Serialization;

namespace Yearlight.App.Updates;

/// <summary>What a server says about the newest version, under the short names of its file.</summary>
internal sealed record CheckUpdateResultDto([property: JsonPropertyName("VS")] CheckUpdateResultDto.VerionDto? Newest)
{
    /// <param name="Notice">Shown to the player.</param>
    /// <param name="Page">Where the version can be had.</param>
    /// <param name="IsForced">The game cannot be played on without it.</param>
    /// <param name="IsAnnounced">Players are told.</param>
    internal sealed record VerionDto(
        [property: JsonPropertyName("V")] string Version,
        [property: JsonPropertyName("I")] string Notice,
        [property: JsonPropertyName("U")] string Page,
        [property: JsonPropertyName("F")] bool IsForced,
        [property: JsonPropertyName("E")] bool IsAnnounced);
}

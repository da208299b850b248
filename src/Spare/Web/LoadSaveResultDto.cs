namespace Yearlight.Spare.Web;

/// <summary>What a web portal answers to the question for a save.</summary>
public sealed record LoadSaveResultDto(bool success, string? data);

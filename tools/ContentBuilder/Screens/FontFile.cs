namespace Yearlight.ContentBuilder.Screens;

/// <summary>A font of this machine that goes into the game.</summary>
/// <param name="Name">What the theme calls it.</param>
/// <param name="Face">Which face of a collection; 0 for a file with a single one.</param>
public sealed record FontFile(string Name, string Path, int Face);

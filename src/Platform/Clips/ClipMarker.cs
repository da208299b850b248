namespace Yearlight.Platform.Clips;

/// <summary>A named event at a time of a clip, in seconds.</summary>
public readonly record struct ClipMarker(string Function, string Text, float Time);

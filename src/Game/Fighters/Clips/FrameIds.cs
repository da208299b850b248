using System.Collections.Concurrent;

namespace Yearlight.Fighters.Clips;

/// <summary>Names of moments in clips, each text made once: a fight asks for the same few again and again.</summary>
internal static class FrameIds
{
    private static readonly ConcurrentDictionary<(string?, long), string> Known = new();

    public static string Of(string? clip, Fix64 time) =>
        Known.GetOrAdd((clip, time.RawValue), static key => $"{key.Item1}_{Fix64.FromRaw(key.Item2)}");
}

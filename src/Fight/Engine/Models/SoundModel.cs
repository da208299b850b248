namespace Yearlight.Engine.Models;

/// <summary>The sounds of the interface.</summary>
public sealed class SoundModel
{
    public Dictionary<UISound, SoundClip?> soundMap { get; set; } = [];

    public SoundClip? getSound(UISound snd) => soundMap.GetValueOrDefault(snd);
}

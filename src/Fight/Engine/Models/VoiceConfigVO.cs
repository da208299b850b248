namespace Yearlight.Engine.Models;

/// <summary>One line of the announcer.</summary>
public sealed class VoiceConfigVO
{
    public string id { get; set; } = "";
    public SoundClip? audioClip { get; set; }
    public float volume { get; set; } = 1;
}

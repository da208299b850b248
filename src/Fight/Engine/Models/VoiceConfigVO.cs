namespace Yearlight.Engine.Models;

/// <summary>One line of the announcer.</summary>
public sealed class VoiceConfigVO
{
    public string id { get; set; } = "";
    public SoundClip? audioClip { get; set; }

    /// <summary>For tools: voices are as loud as the settings say.</summary>
    public float volume { get; set; } = 1;
}

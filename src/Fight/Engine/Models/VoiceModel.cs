namespace Yearlight.Engine.Models;

/// <summary>The announcer's lines by id.</summary>
public sealed class VoiceModel
{
    public List<VoiceConfigVO> voices { get; set; } = [];

    public VoiceConfigVO? GetVoice(string? id) => voices.Find(voice => voice.id == id);
}

namespace Yearlight.Data.Events;

/// <summary>A clip and how loud it is.</summary>
public sealed class AudioParamVO
{
    public SoundClip? audio { get; set; }
    public float volume { get; set; } = 1;

    public bool Enable => audio != null;
}

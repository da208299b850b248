namespace Yearlight.Data.Events;

/// <summary>A voice and a sound.</summary>
public sealed class AudioEventParam : BaseEventParam
{
    public AudioParamVO voice { get; set; } = new();

    /// <summary>Cuts off what the fighter is saying.</summary>
    public bool breakVoice { get; set; }
    public AudioParamVO sound { get; set; } = new();
}

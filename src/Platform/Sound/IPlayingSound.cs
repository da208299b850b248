namespace Yearlight.Platform.Sound;

/// <summary>One sound on its way: from its start until it ended or was stopped.</summary>
public interface IPlayingSound
{
    /// <summary>0 to 1.</summary>
    float Volume { get; set; }

    /// <summary>True until the sound ended or was stopped; also while it pauses.</summary>
    bool IsAlive { get; }

    void Pause();

    void Resume();

    void Stop();
}

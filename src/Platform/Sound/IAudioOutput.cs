using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Sound;

/// <summary>Where sounds go. Without a sound device it stays silent and never fails.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a sound at once, beside all others that play.</summary>
    IPlayingSound Play(SoundClip clip, float volume, bool loop);
}

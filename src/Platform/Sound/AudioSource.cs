using Yearlight.Platform.Assets;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Sound;

/// <summary>Plays one clip at a time, and beside it any number of one-shots.</summary>
public sealed class AudioSource : Component
{
    private readonly List<(IPlayingSound Sound, float Volume)> _oneShots = [];
    private IPlayingSound? _main;
    private bool _isPaused;

    public SoundClip? Clip { get; set; }

    /// <summary>Starts again at the clip's end. Music goes back to the loop point that its file names, or ends if it names none.</summary>
    public bool Loop { get; set; }

    /// <summary>0 to 1, for the clip and all one-shots, also those that play already.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            _main?.Volume = field;
            foreach ((IPlayingSound sound, float volume) in _oneShots) sound.Volume = field * volume;
        }
    } = 1;

    /// <summary>The clip plays and does not pause.</summary>
    public bool IsPlaying => !_isPaused && _main is { IsAlive: true };

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        StopMain();
        if (Clip != null) _main = Start(Clip, Volume, Loop);
    }

    /// <summary>Plays a sound beside the others; its own volume is multiplied with the source's.</summary>
    public void PlayOneShot(SoundClip clip, float volume = 1)
    {
        _oneShots.RemoveAll(static shot => !shot.Sound.IsAlive);
        if (Start(clip, Volume * volume, loop: false) is { } sound) _oneShots.Add((sound, volume));
    }

    /// <summary>Ends the clip and all one-shots.</summary>
    public void Stop()
    {
        StopMain();
        foreach ((IPlayingSound sound, _) in _oneShots) sound.Stop();
        _oneShots.Clear();
    }

    public void Pause()
    {
        _isPaused = true;
        _main?.Pause();
    }

    public void UnPause()
    {
        _isPaused = false;
        _main?.Resume();
    }

    protected internal override void Destroyed() => Stop();

    /// <summary>A damaged sound file costs the sound, not the game.</summary>
    private static IPlayingSound? Start(SoundClip clip, float volume, bool loop)
    {
        try
        {
            return GameHost.I.Find<IAudioOutput>()?.Play(clip, volume, loop);
        }
        catch (Exception failure)
        {
            Log.Error($"Sound \"{clip}\" cannot be played", failure);
            return null;
        }
    }

    private void StopMain()
    {
        _main?.Stop();
        _main = null;
        _isPaused = false;
    }
}

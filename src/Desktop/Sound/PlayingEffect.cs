using Microsoft.Xna.Framework.Audio;
using Yearlight.Platform.Sound;

namespace Yearlight.Desktop.Sound;

internal sealed class PlayingEffect(SoundEffectInstance instance, float level) : IPlayingSound
{
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            if (!instance.IsDisposed) instance.Volume = field * level;
        }
    }

    public bool IsAlive => !instance.IsDisposed && instance.State != SoundState.Stopped;

    /// <summary>Starts the sound; when the device has too many voices already, this one is left out.</summary>
    public void Start()
    {
        try
        {
            instance.Play();
        }
        catch (InstancePlayLimitException)
        {
            instance.Dispose();
        }
    }

    public void Pause()
    {
        if (IsAlive) instance.Pause();
    }

    public void Resume()
    {
        if (IsAlive) instance.Resume();
    }

    public void Stop()
    {
        if (instance.IsDisposed) return;
        instance.Stop();
        instance.Dispose();
    }
}

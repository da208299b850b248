using Microsoft.Xna.Framework.Audio;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Sound;

namespace Yearlight.Desktop.Sound;

/// <summary>
/// Effects and music on the machine's sound device. When there is none, the game plays on in silence.
/// </summary>
public sealed class DesktopAudioOutput : IAudioOutput, IDisposable
{
    // Room for a heavy hit over a loud bar of music; what still comes together above full scale is caught by the device's limiter.
    private const float MusicLevel = 0.6f, EffectLevel = 1;

    private readonly List<MusicStream> _music = [];
    private readonly SilentAudioOutput? _silence;

    public DesktopAudioOutput(Clock clock)
    {
        try
        {
            SoundEffect.Initialize();
        }
        catch (NoAudioHardwareException failure)
        {
            Log.Error($"No sound device, the game stays silent: {failure.Message}");
            _silence = new SilentAudioOutput(clock);
        }
    }

    public IPlayingSound Play(SoundClip clip, float volume, bool loop)
    {
        if (_silence != null) return _silence.Play(clip, volume, loop);
        return clip.IsMusic ? PlayMusic(clip, volume, loop) : PlayEffect(clip, volume, loop);
    }

    /// <summary>Keeps music flowing; once for each display frame.</summary>
    public void Update()
    {
        for (int i = _music.Count - 1; i >= 0; i--)
        {
            _music[i].Pump();
            if (!_music[i].IsAlive) _music.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (MusicStream music in _music) music.Stop();
        _music.Clear();
    }

    private MusicStream PlayMusic(SoundClip clip, float volume, bool loop)
    {
        var music = new MusicStream(clip, MusicLevel, loop) { Volume = volume };
        _music.Add(music);
        return music;
    }

    private static IPlayingSound PlayEffect(SoundClip clip, float volume, bool loop)
    {
        var effect = (SoundEffect)(clip.DeviceCopy ??= SoundDecoder.ToEffect(clip));
        SoundEffectInstance instance = effect.CreateInstance();
        instance.IsLooped = loop;
        var sound = new PlayingEffect(instance, EffectLevel) { Volume = volume };
        sound.Start();
        return sound;
    }
}

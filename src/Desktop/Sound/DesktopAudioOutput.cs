using System.Diagnostics;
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
    // Hits stand out over a loud bar of music. What starts together may pass full scale: the device's limiter (alsoft.conf) holds the sum.
    private const float MusicLevel = 0.5f, EffectLevel = 0.88f;

    /// <summary>In octaves, up or down: half a semitone. Nobody strikes twice in quite the same way.</summary>
    private const float PitchRange = 0.04f;

    private readonly List<MusicStream> _music = [];
    private readonly Dictionary<string, int> _turns = [];
    private readonly SilentAudioOutput? _silence;
    private readonly Stopwatch _sinceStart = new();

    public DesktopAudioOutput(Clock clock)
    {
        try
        {
            SoundEffect.Initialize();
            _sinceStart.Start();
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

    private IPlayingSound PlayEffect(SoundClip clip, float volume, bool loop)
    {
        SoundClip take = NextTake(clip);
        var effect = (SoundEffect)(take.DeviceCopy ??= SoundDecoder.ToEffect(take));
        SoundEffectInstance instance = effect.CreateInstance();
        instance.IsLooped = loop;
        if (take.Takes.Count > 1) instance.Pitch = PitchRange * (2 * Random.Shared.NextSingle() - 1);
        var sound = new PlayingEffect(instance, EffectLevel) { Volume = volume };
        sound.Start();
        Log.Info($"Sound {_sinceStart.Elapsed.TotalSeconds:0.000} {take.Name}");
        return sound;
    }

    /// <summary>The recordings of a sound take turns, whichever is asked for: the same one again and again sounds like a machine.</summary>
    private SoundClip NextTake(SoundClip clip)
    {
        string first = clip.Takes[0].Name;
        int turn = _turns[first] = (_turns.GetValueOrDefault(first, -1) + 1) % clip.Takes.Count;
        return clip.Takes[turn];
    }
}

using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Fighters;
using Yearlight.Platform.Sound;

namespace Yearlight.Battle.Audio;

/// <summary>
/// The sounds of a fight: short ones over each other, and one voice for each sprite. The same short sound does not start twice
/// at nearly the same moment, or many hits at once would roar.
/// </summary>
public sealed class GameAudioCtrl : Component
{
    private readonly Dictionary<IGameSprite, AudioSource> _voices = [];
    private readonly GameMap<string, float> _SFXPlayMap = new();
    private AudioSource _sfxAS = null!;

    private static GameSettingModel Settings => GlobalModel.I.gameSettingModel;

    /// <summary>Off silences every fight.</summary>
    public static bool SoundEnable { get; set; } = true;

    /// <summary>Off lets equal sounds start together.</summary>
    public bool sameSFXCheck { get; init; } = true;

    /// <summary>Seconds for which a sound that has just started is not started again.</summary>
    public float sameSFXGap { get; init; } = 0.1f;

    public void SFX(SoundClip? ac, float volume)
    {
        if (ac == null || !SoundEnable || _SFXPlayMap.ContainsKey(ac.Name)) return;
        if (sameSFXCheck) _SFXPlayMap.Add(ac.Name, sameSFXGap);
        // A quiet sound is meant to be very quiet: its volume counts twice.
        _sfxAS.PlayOneShot(ac, Settings.sfxVolume * Settings.mainVolume * volume * volume);
    }

    /// <summary>Lets a sprite speak. While it still speaks, a new line is dropped, or cuts the old one off.</summary>
    public void Voice(IGameSprite fighter, SoundClip? ac, float volume, bool breakVoice)
    {
        if (ac == null || !SoundEnable) return;
        AudioSource source = getAudioSource(fighter);
        if (source.IsPlaying && !breakVoice) return;
        source.Clip = ac;
        source.Volume = Settings.voiceVolume * Settings.mainVolume * volume;
        source.Play();
    }

    /// <summary>What a sprite is saying.</summary>
    public SoundClip? GetPlayingVoice(IGameSprite fighter) =>
        _voices.TryGetValue(fighter, out AudioSource? source) && source.IsPlaying ? source.Clip : null;

    /// <summary>The sprite's own source; one that belonged to a sprite that is gone and has fallen silent is taken over.</summary>
    public AudioSource getAudioSource(IGameSprite fighter)
    {
        if (_voices.TryGetValue(fighter, out AudioSource? known)) return known;
        IGameSprite? gone = null;
        foreach ((IGameSprite speaker, AudioSource source) in _voices)
            if (!speaker.IsActive && !source.IsPlaying) gone = speaker;
        AudioSource free = gone == null ? Owner.Add(new AudioSource()) : _voices[gone];
        if (gone != null) _voices.Remove(gone);
        return _voices[fighter] = free;
    }

    protected override void Created() => _sfxAS = Owner.Add(new AudioSource());

    protected override void DisplayFrame()
    {
        List<string> names = _SFXPlayMap.Keys;
        if (names.Count == 0) return;
        for (int i = 0; i < names.Count; i++)
        {
            float left = _SFXPlayMap.Get(names[i]) - GameHost.I.Clock.DisplayDelta;
            if (left < 0) _SFXPlayMap.SetRemove(names[i]);
            else _SFXPlayMap.Replace(names[i], left);
        }
        _SFXPlayMap.RemoveSetted();
    }

    protected override void Destroyed()
    {
        _voices.Clear();
        _SFXPlayMap.Clear();
    }
}

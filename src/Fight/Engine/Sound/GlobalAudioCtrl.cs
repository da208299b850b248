using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Platform.Sound;

namespace Yearlight.Engine.Sound;

/// <summary>The game's music, interface sounds and announcer. One piece of music plays at a time, sounds overlap, a voice replaces the last one.</summary>
public sealed class GlobalAudioCtrl : SceneSingletom<GlobalAudioCtrl>
{
    private readonly AudioSource bgmAS = new() { Loop = true }, sfxAS = new(), voiceAS = new();

    private BGMModel? _BGMModel;
    private VoiceModel? _voiceModel;
    private SoundModel? _soundModel;
    private float _mainVolume = 1, _sfxVolume = 1, _bgmVolume = 1, _voiceVolume = 1;

    /// <summary>Off: music is only put ready, and nothing else plays.</summary>
    public static bool SoundEnable { get; set; } = true;

    /// <summary>Takes the tables of music, voices and sounds once they are loaded.</summary>
    public void init()
    {
        GlobalModel model = GlobalModel.I;
        (_BGMModel, _voiceModel, _soundModel) = (model.BgmModel, model.VoiceModel, model.SoundModel);
    }

    /// <summary>Follows the settings.</summary>
    public void UpdateVolumes()
    {
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        (_mainVolume, _bgmVolume, _sfxVolume, _voiceVolume) = (settings.mainVolume, settings.bgmVolume, settings.sfxVolume, settings.voiceVolume);
        SetSources();
    }

    public float getVoiceVolume() => _voiceVolume * _mainVolume;

    public float getSFXVolume() => _sfxVolume * _mainVolume;

    /// <summary>Starts a piece of music. The one that is on already goes on; false without a clip.</summary>
    public bool BGM(SoundClip? ac)
    {
        if (ac == null) return false;
        if (bgmAS.Clip == ac) return true;
        StopBGM();
        bgmAS.Clip = ac;
        if (SoundEnable) bgmAS.Play();
        Log.Info("BGM " + ac.Name);
        return true;
    }

    /// <summary>Music by its id in the game's table. What is on plays on when there is none.</summary>
    public bool BGM(string id)
    {
        if (ResourceManager.IsOpen("audios") && BGM(ResUtils.GetBGMAsset(id)?.audio)) return true;
        if (_BGMModel == null)
        {
            Log.Error("_BGMModel is null");
            return false;
        }
        if (_BGMModel.GetBGM(id) is not { } entry) return false;
        if (AssetIds.Find<SoundClip>(WithoutEnding(entry.audioClipPath)) is { } clip) return BGM(clip);
        Log.Warning("Can't load bgm: " + entry.audioClipPath);
        return false;
    }

    /// <summary>One of a fighter's own pieces; false when it has none.</summary>
    public bool BGM(FighterAssetParam fighterAssetParam) => BGM(ListUtils.GetRandomInList(fighterAssetParam.BGM));

    public void StopBGM()
    {
        Log.Info("StopBGM");
        bgmAS.Stop();
        bgmAS.Clip?.Release();
        bgmAS.Clip = null;
    }

    public void PauseBGM() => bgmAS.Pause();

    /// <summary>Music that was put ready while sound was off begins now.</summary>
    public void ResumeBGM()
    {
        bgmAS.UnPause();
        if (!bgmAS.IsPlaying && SoundEnable) bgmAS.Play();
    }

    public void SFX(UISound snd)
    {
        if (_soundModel == null) Log.Error("_soundModel is null");
        else SFX(_soundModel.getSound(snd), 1);
    }

    public void SFX(SoundClip? ac, float volume)
    {
        if (SoundEnable && ac != null) sfxAS.PlayOneShot(ac, volume);
    }

    /// <summary>Says something in place of what is being said.</summary>
    public void Voice(SoundClip? ac, float volume = 1)
    {
        if (!SoundEnable || ac == null) return;
        voiceAS.Clip = ac;
        voiceAS.Play();
    }

    public void Voice(string id) => Voice(_voiceModel?.GetVoice(id)?.audioClip);

    protected override void Installed()
    {
        foreach (AudioSource source in new[] { bgmAS, sfxAS, voiceAS }) Owner.Add(source);
        SetSources();
    }

    private static string WithoutEnding(string path) => path.LastIndexOf('.') is >= 0 and var dot ? path[..dot] : path;

    private void SetSources()
    {
        bgmAS.Volume = _mainVolume * _bgmVolume;
        sfxAS.Volume = getSFXVolume();
        voiceAS.Volume = getVoiceVolume();
    }
}

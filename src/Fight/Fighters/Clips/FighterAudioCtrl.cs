using Yearlight.Battle;

namespace Yearlight.Fighters.Clips;

/// <summary>A fighter's voice and sounds.</summary>
public sealed class FighterAudioCtrl : FighterCtrl
{
    /// <summary>One voice at a time; breaking, it cuts the running one off.</summary>
    public void Voice(SoundClip? clip, float volume, bool breakVoice)
    {
        if (clip != null) GameCtrl.I?.gameAudioCtrl?.Voice(_fighter, clip, volume, breakVoice);
    }

    public SoundClip? GetPlayingVoice() => GameCtrl.I?.gameAudioCtrl?.GetPlayingVoice(_fighter);

    public void SFX(SoundClip? clip, float volume)
    {
        if (clip != null) GameCtrl.I?.gameAudioCtrl?.SFX(clip, volume);
    }
}

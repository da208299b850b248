using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Lets the fighter be heard.</summary>
public sealed class AudioEventProcesser : EventProcesser<AudioEventParam>
{
    protected override void Process(AudioEventParam param)
    {
        if (baseFighter.getCtrl<FighterAudioCtrl>() is not { } audioCtrl) return;
        if (param.voice.audio is { } voice) audioCtrl.Voice(voice, param.voice.volume, param.breakVoice);
        if (param.sound.audio is { } sound) audioCtrl.SFX(sound, param.sound.volume);
    }
}

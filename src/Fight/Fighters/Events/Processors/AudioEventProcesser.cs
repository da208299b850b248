using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Lets the fighter be heard.</summary>
public sealed class AudioEventProcesser : EventProcesser<AudioEventParam>
{
    protected override void Process(AudioEventParam param)
    {
        if (param.voice.audio is { } voice) baseFighter.Sounds.Voice(voice, param.voice.volume, param.breakVoice);
        if (param.sound.audio is { } sound) baseFighter.Sounds.SFX(sound, param.sound.volume);
    }
}

using Microsoft.Xna.Framework.Audio;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Sound;

namespace Yearlight.Desktop.Sound;

/// <summary>A piece of music: decoded in the background while it plays already, and led back to its loop point.</summary>
internal sealed class MusicStream : IPlayingSound
{
    // Two seconds ahead: loading a scene may stop the frames for that long.
    private const int BlocksAhead = 8, BlocksPerSecond = 4;

    private readonly MusicDecoder _decoder;
    private readonly float _level;
    private readonly bool _mayLoop;
    private DynamicSoundEffectInstance? _instance;
    private int _at;
    private bool _isPaused;

    public MusicStream(SoundClip clip, float level, bool loop)
    {
        _level = level;
        _mayLoop = loop;
        _decoder = new MusicDecoder(clip);
    }

    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            _instance?.Volume = Loudness;
        }
    }

    public bool IsAlive { get; private set; } = true;

    private float Loudness => Volume * _level * _decoder.Gain;

    private bool Loops => _mayLoop && _decoder.Loops;

    public void Pause()
    {
        _isPaused = true;
        _instance?.Pause();
    }

    public void Resume()
    {
        _isPaused = false;
        if (_instance?.State == SoundState.Paused) _instance.Resume();
    }

    public void Stop()
    {
        IsAlive = false;
        _decoder.Dispose();
        // At the game's end the device goes first and takes its sounds along.
        if (_instance is { IsDisposed: false })
        {
            _instance.Stop();
            _instance.Dispose();
        }
        _instance = null;
    }

    /// <summary>Hands over what the device will play next.</summary>
    public void Pump()
    {
        if (!IsAlive || !_decoder.IsOpen) return;
        if (_decoder.HasFailed)
        {
            Stop();
            return;
        }
        _instance ??= new DynamicSoundEffectInstance(_decoder.SampleRate, _decoder.IsStereo ? AudioChannels.Stereo : AudioChannels.Mono) { Volume = Loudness };
        while (_instance.PendingBufferCount < BlocksAhead && TakeBlock() is { } block) _instance.SubmitBuffer(block);
        if (_instance.State == SoundState.Stopped && !_isPaused && _instance.PendingBufferCount > 0) _instance.Play();
        if (_at >= _decoder.End && !Loops && _instance.PendingBufferCount == 0) Stop();
    }

    private byte[]? TakeBlock()
    {
        if (_at >= _decoder.End && Loops) _at = _decoder.LoopStart;
        int frames = Math.Min(_decoder.SampleRate / BlocksPerSecond, _decoder.Decoded - _at);
        bool isWhole = frames == _decoder.SampleRate / BlocksPerSecond || _at + frames >= _decoder.End;
        if (frames <= 0 || !isWhole) return null;
        byte[] block = _decoder.Read(_at, frames);
        _at += frames;
        return block;
    }
}

using Yearlight.Platform.Assets;
using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Sound;

/// <summary>Plays nothing, but every sound takes the time that it would take.</summary>
public sealed class SilentAudioOutput(Clock clock) : IAudioOutput
{
    private readonly Dictionary<SoundClip, double> _lengths = [];

    /// <summary>Tells which sound starts; tests listen here.</summary>
    public event Action<SoundClip>? Started;

    public IPlayingSound Play(SoundClip clip, float volume, bool loop)
    {
        Started?.Invoke(clip);
        return new SilentSound(clock, loop ? double.PositiveInfinity : LengthOf(clip)) { Volume = volume };
    }

    private double LengthOf(SoundClip clip)
    {
        if (!_lengths.TryGetValue(clip, out double length)) _lengths[clip] = length = SoundLength.Of(clip.ReadBytes());
        return length;
    }

    private sealed class SilentSound(Clock clock, double length) : IPlayingSound
    {
        private double _endsAt = clock.Time + length;
        private double? _left;

        public float Volume { get; set; }

        public bool IsAlive => _left > 0 || (_left == null && clock.Time < _endsAt);

        public void Pause() => _left ??= _endsAt - clock.Time;

        public void Resume()
        {
            if (_left is { } left) _endsAt = clock.Time + left;
            _left = null;
        }

        public void Stop()
        {
            _endsAt = double.NegativeInfinity;
            _left = null;
        }
    }
}

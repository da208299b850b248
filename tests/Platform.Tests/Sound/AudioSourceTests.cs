using System.Buffers.Binary;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Sound;

public sealed class AudioSourceTests : IDisposable
{
    private readonly HeadlessGame _game = new();
    private readonly AudioSource _source = new() { Clip = new SoundClip("half a second", () => Wave(0.5), isMusic: false) };

    public AudioSourceTests() => _game.Host.World.Add(new SceneObject("speaker", _source));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_clip_plays_as_long_as_it_is_and_pausing_does_not_shorten_it()
    {
        _source.Play();
        _game.RunFrames(1, 0.3);
        _source.Pause();
        Assert.False(_source.IsPlaying);
        _game.RunFrames(1, 5);
        _source.UnPause();
        _game.RunFrames(1, 0.1);
        Assert.True(_source.IsPlaying);
        _game.RunFrames(1, 0.2);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped()
    {
        _source.Loop = true;
        _source.Play();
        _game.RunFrames(1, 100);
        Assert.True(_source.IsPlaying);
        _source.Owner.Destroy();
        _game.RunFrames(1);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void One_shots_overlap_and_follow_the_volume_of_their_source()
    {
        var output = new RecordingOutput();
        _game.Host.Provide<IAudioOutput>(output);
        _source.PlayOneShot(_source.Clip!, 0.5f);
        _source.PlayOneShot(_source.Clip!);
        _source.Volume = 0.4f;
        Assert.Equal([0.2f, 0.4f], output.Sounds.Select(sound => sound.Volume));
    }

    private static byte[] Wave(double seconds)
    {
        int data = (int)(seconds * 88200);
        byte[] file = new byte[44 + data];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), 88200);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), data);
        return file;
    }

    private sealed class RecordingOutput : IAudioOutput
    {
        public List<IPlayingSound> Sounds { get; } = [];

        public IPlayingSound Play(SoundClip clip, float volume, bool loop)
        {
            Sounds.Add(new Sound { Volume = volume });
            return Sounds[^1];
        }

        private sealed class Sound : IPlayingSound
        {
            public float Volume { get; set; }

            public bool IsAlive => true;

            public void Pause() { }

            public void Resume() { }

            public void Stop() { }
        }
    }
}

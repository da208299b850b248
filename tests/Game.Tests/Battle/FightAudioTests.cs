using Yearlight.Battle.Audio;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Sound;

namespace Yearlight.Battle;

public sealed class FightAudioTests : IDisposable
{
    private readonly HeadlessGame _game = new();
    private readonly GameAudioCtrl _audio = new();
    private readonly List<string> _heard = [];

    public FightAudioTests()
    {
        _game.Host.World.Add(new SceneObject("audio", _audio));
        _game.Sound.Started += clip => _heard.Add(clip.Name);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Many_hits_at_one_moment_sound_once()
    {
        SoundClip hit = Clip("hit");
        for (int i = 0; i < 5; i++) _audio.SFX(hit, 1);
        _audio.SFX(Clip("guard"), 1);
        _game.RunFrames(8);
        _audio.SFX(hit, 1);
        Assert.Equal(["hit", "guard", "hit"], _heard);
    }

    [Fact]
    public void A_new_line_is_dropped_unless_it_may_cut_the_old_one_off()
    {
        IGameSprite one = new StillSprite(), other = new StillSprite();
        _audio.Voice(one, Clip("first"), 1, breakVoice: false);
        _audio.Voice(one, Clip("lost"), 1, breakVoice: false);
        _audio.Voice(other, Clip("beside"), 1, breakVoice: false);
        Assert.Equal("first", _audio.GetPlayingVoice(one)?.Name);
        _audio.Voice(one, Clip("second"), 1, breakVoice: true);
        Assert.Equal(["first", "beside", "second"], _heard);
        _game.RunFrames(70);
        Assert.Null(_audio.GetPlayingVoice(one));
    }

    /// <summary>Helpers come and go all through a fight; their sources are taken over.</summary>
    [Fact]
    public void Sprites_that_are_gone_leave_no_sources_behind()
    {
        for (int i = 0; i < 20; i++)
        {
            _audio.Voice(new StillSprite(), Clip("shout"), 1, breakVoice: false);
            _game.RunFrames(70);
        }
        Assert.Equal(2, _game.Host.World.FindAll<AudioSource>().Count);
    }

    /// <summary>A second of silence.</summary>
    private static SoundClip Clip(string name)
    {
        byte[] wave = new byte[44 + 8000];
        "RIFF"u8.CopyTo(wave);
        "WAVEfmt "u8.CopyTo(wave.AsSpan(8));
        BitConverter.TryWriteBytes(wave.AsSpan(16), 16);
        BitConverter.TryWriteBytes(wave.AsSpan(28), 8000);
        "data"u8.CopyTo(wave.AsSpan(36));
        BitConverter.TryWriteBytes(wave.AsSpan(40), 8000);
        return new SoundClip(name, () => wave, isMusic: false);
    }
}

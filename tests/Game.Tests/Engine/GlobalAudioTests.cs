using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Sound;

namespace Yearlight.Engine;

public sealed class GlobalAudioTests : IDisposable
{
    private readonly EngineFixture _engine = new();
    private readonly GlobalAudioCtrl _audio = new();

    public GlobalAudioTests()
    {
        _engine.Game.Host.World.Add(new SceneObject("Managers", new GlobalModel { BgmModel = { bgms = { new BGMConfigVO { id = "menu", audioClipPath = "menu.ogg" } } } }, _audio));
        Directory.CreateDirectory(Path.Combine(_engine.Folder, "music"));
        File.WriteAllBytes(Path.Combine(_engine.Folder, "music", "menu.ogg"), []);
        _audio.init();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Music_that_is_on_goes_on_when_it_is_asked_for_again_or_the_other_is_missing()
    {
        Assert.True(_audio.BGM("menu"));
        Assert.True(_audio.BGM("menu"));
        Assert.False(_audio.BGM("nothing"));
        Assert.False(_audio.BGM(new Data.Fighters.FighterAssetParam()));

        Assert.Single(_engine.Lines, line => line.StartsWith("BGM "));
        Assert.Single(_engine.Lines, "StopBGM");
    }

    [Fact]
    public void Music_that_was_put_ready_without_sound_begins_when_it_is_resumed()
    {
        GlobalAudioCtrl.SoundEnable = false;
        _audio.BGM("menu");
        GlobalAudioCtrl.SoundEnable = true;
        AudioSource music = _audio.Owner.Get<AudioSource>()!;
        Assert.False(music.IsPlaying);
        _audio.ResumeBGM();
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void A_sound_without_a_clip_plays_nothing()
    {
        _audio.SFX(UISound.ENTER_GAME);
        _audio.Voice("nobody");
        _audio.SFX((SoundClip?)null, 1);
    }
}

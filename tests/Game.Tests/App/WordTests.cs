using Yearlight.App.FightHud;
using Yearlight.App.Kit;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class WordTests : IDisposable
{
    private readonly KitFixture _kit = new();
    private readonly List<string> _spoken = [];

    [Fact]
    public void Every_word_that_begins_a_round_is_spoken()
    {
        GlobalModel model = new();
        foreach (string word in (string[])["one", "final", "fight"])
            model.VoiceModel.voices.Add(new VoiceConfigVO { id = word, audioClip = new SoundClip(word, static () => [], isMusic: false) });
        GlobalAudioCtrl audio = new();
        _kit.Game.Host.World.Add(new SceneObject("Managers", model, audio));
        audio.init();
        _kit.Game.Sound.Started += clip => _spoken.Add(clip.Name);
        FightWordsCtrl words = new();
        Canvas.Show(words, UiOrder.Screen);

        words.showRound(1);
        _kit.Wait(3);
        words.showFinalRound();
        _kit.Wait(3);
        Assert.Equal(["one", "fight", "final", "fight"], _spoken);
    }

    public void Dispose() => _kit.Dispose();
}

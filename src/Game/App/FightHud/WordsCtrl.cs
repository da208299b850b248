using Yearlight.Platform.Tweening;

namespace Yearlight.App.FightHud;

/// <summary>Big words over a fight, one at a time. Sequences may wait until a word has said that it is over.</summary>
public abstract class WordsCtrl : UiNode
{
    private const float In = 0.16f, Out = 0.16f;

    private readonly UiClips _clips = new();
    private readonly List<Image> _words = [];

    protected WordsCtrl()
    {
        this.Filling();
        Add(_clips);
        _clips["empty"] = new UiClip(0, _ => HideWords());
    }

    /// <summary>False from the moment a word is played until it is over. Words that stay never are.</summary>
    public bool isAnimateFinished { get; private set; }

    public void Clear() => Play("empty");

    protected void Play(string clip)
    {
        isAnimateFinished = false;
        HideWords();
        _clips.Play(clip);
    }

    /// <summary>The word falls into its place, stands, and leaves along the lean of the whole interface.</summary>
    /// <param name="from">Seconds for which it leaves the picture to the fight before it falls.</param>
    /// <param name="up">How far it stands above the middle.</param>
    protected UiClip Define(string name, Image word, float seconds, bool stays = false, float from = 0, float up = 60)
    {
        _words.Add(Add(word.Middle(0, up)));
        return _clips[name] = new UiClip(seconds, time =>
        {
            float fallen = Ease.OutCubic.Between(time, from, from + In), gone = stays ? 0 : Ease.InQuad.Between(time, seconds - Out, seconds);
            word.ActiveSelf = true;
            word.Scale = new Vector2(2.2f - 1.2f * fallen + 0.03f * time, (2.2f - 1.2f * fallen + 0.03f * time) * (1 - 0.8f * gone));
            word.Alpha = fallen * (1 - gone);
        });
    }

    protected void onAnimateFinish()
    {
        isAnimateFinished = true;
        HideWords();
    }

    private void HideWords()
    {
        foreach (Image word in _words) word.ActiveSelf = false;
    }
}

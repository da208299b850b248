using Yearlight.Engine.Sound;
using Yearlight.Platform.Tweening;
using Yearlight.Platform.Ui;

namespace Yearlight.App.FightHud;

/// <summary>The big words of a round. The round's sequences wait until a word has said that it is over.</summary>
public sealed class FightWordsCtrl : UiNode
{
    private static readonly string[] RoundVoices = ["one", "two", "three", "four"];

    private readonly ImageNum _roundText = new("word-round-1", "word-round-2", "word-round-3", "word-round-4", "word-round-5");
    private readonly Image _winner = new("word-win"), _perfect = new("word-perfect");
    private readonly UiClips _clips = new();
    private readonly List<Image> _words = [];
    private int _round;

    public FightWordsCtrl()
    {
        this.Filling();
        Add(_clips);
        _clips["empty"] = new UiClip(0, _ => HideWords());
        Define("round", _roundText, 1.1f).At(0.15f, onPlayRoundNum).AtEnd(onRoundFinish);
        Define("final", new Image("word-final"), 1.1f).AtEnd(onRoundFinish);
        Define("fight", new Image("word-fight"), 0.8f).AtEnd(onAnimateFinish);
        Define("ko", new Image("word-ko"), 1.9f).AtEnd(onAnimateFinish);
        Define("draw", new Image("word-draw"), 1.9f).AtEnd(onAnimateFinish);
        Define("time_over", new Image("word-time"), 1.9f).AtEnd(onAnimateFinish);
        Define("winner", _winner, 1, stays: true);
        Define("perfect", _perfect, 1, stays: true);
        Clear();
    }

    /// <summary>False from the moment a word is played until it is over. A winner's words stay, and never are.</summary>
    public bool isAnimateFinished { get; private set; }

    public void Clear() => Play("empty");

    public void showRound(int round)
    {
        _round = round;
        _roundText.number = round - 1;
        Play("round");
    }

    public void showFight() => Play("fight");

    public void showFinalRound() => Play("final");

    public void showKO(bool heavy)
    {
        GlobalAudioCtrl.I?.Voice(heavy ? "ko_heavy" : "ko");
        Play("ko");
    }

    public void showDrawGame() => Play("draw");

    public void showTimeOver() => Play("time_over");

    /// <param name="team">0 the left side, else the right one.</param>
    public void showWinner(int team, bool perfect)
    {
        _winner.Position = _perfect.Position = new(team == 0 ? -300 : 300, 90);
        Play(perfect ? "perfect" : "winner");
    }

    private void onPlayRoundNum()
    {
        if (_round >= 1 && _round <= RoundVoices.Length) GlobalAudioCtrl.I?.Voice(RoundVoices[_round - 1]);
    }

    private void onRoundFinish() => showFight();

    private void onAnimateFinish()
    {
        isAnimateFinished = true;
        HideWords();
    }

    private void Play(string clip)
    {
        isAnimateFinished = false;
        HideWords();
        _clips.Play(clip);
    }

    private void HideWords()
    {
        foreach (Image word in _words) word.ActiveSelf = false;
    }

    /// <summary>The word falls into its place, stands, and leaves along the lean of the whole interface.</summary>
    private UiClip Define(string name, Image word, float seconds, bool stays = false)
    {
        const float In = 0.16f, Out = 0.16f;
        _words.Add(Add(word.Middle(0, 60)));
        return _clips[name] = new UiClip(seconds, time =>
        {
            float fallen = Ease.OutCubic.Between(time, 0, In), gone = stays ? 0 : Ease.InQuad.Between(time, seconds - Out, seconds);
            word.ActiveSelf = true;
            word.Scale = new Vector2(2.2f - 1.2f * fallen + 0.03f * time, (2.2f - 1.2f * fallen + 0.03f * time) * (1 - 0.8f * gone));
            word.Alpha = fallen * (1 - gone);
        });
    }
}

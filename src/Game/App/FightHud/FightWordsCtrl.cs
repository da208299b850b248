using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;

namespace Yearlight.App.FightHud;

/// <summary>The big words of a round. A winner's words stay.</summary>
public sealed class FightWordsCtrl : WordsCtrl
{
    /// <summary>Seconds after the last blow, which everybody wants to see.</summary>
    private const float KnockOutFrom = 0.5f;

    /// <summary>How far the winner's words stand above the middle. In team fights the bars come back beside them, with the faces of the others.</summary>
    private const float WinnerUp = 185, WinnerUpInTeams = 108;

    private static readonly string[] RoundVoices = ["one", "two", "three", "four"];

    private readonly ImageNum _roundText = new("word-round-1", "word-round-2", "word-round-3", "word-round-4", "word-round-5");
    private readonly Image _winner = new("word-win"), _perfect = new("word-perfect");
    private int _round;
    private bool _isHeavy;

    public FightWordsCtrl()
    {
        Define("round", _roundText, 1.1f).At(0.15f, onPlayRoundNum).AtEnd(onRoundFinish);
        Define("final", new Image("word-final"), 1.4f).At(0.15f, static () => GlobalAudioCtrl.I?.Voice("final")).AtEnd(onRoundFinish);
        Define("fight", new Image("word-fight"), 0.8f).At(0.1f, static () => GlobalAudioCtrl.I?.Voice("fight")).AtEnd(onAnimateFinish);
        Define("ko", new Image("word-ko"), 1.9f, from: KnockOutFrom, up: 118).At(KnockOutFrom, () => GlobalAudioCtrl.I?.Voice(_isHeavy ? "ko_heavy" : "ko")).AtEnd(onAnimateFinish);
        Define("draw", new Image("word-draw"), 1.9f).AtEnd(onAnimateFinish);
        Define("time_over", new Image("word-time"), 1.9f).AtEnd(onAnimateFinish);
        Define("winner", _winner, 1, stays: true);
        Define("perfect", _perfect, 1, stays: true);
        Clear();
    }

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
        _isHeavy = heavy;
        Play("ko");
    }

    public void showDrawGame() => Play("draw");

    public void showTimeOver() => Play("time_over");

    /// <param name="team">0 the left side, else the right one.</param>
    public void showWinner(int team, bool perfect)
    {
        _winner.Position = _perfect.Position = new(team == 0 ? -330 : 330, GameModes.Current.Fighters > 1 ? WinnerUpInTeams : WinnerUp);
        Play(perfect ? "perfect" : "winner");
    }

    private void onPlayRoundNum()
    {
        if (_round >= 1 && _round <= RoundVoices.Length) GlobalAudioCtrl.I?.Voice(RoundVoices[_round - 1]);
    }

    private void onRoundFinish() => showFight();
}

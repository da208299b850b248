using Yearlight.App.FightHud;
using Yearlight.Engine.Sound;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>The big words of a challenge.</summary>
public sealed class ChallengeWordsCtrl : WordsCtrl
{
    public ChallengeWordsCtrl()
    {
        Define("fight", new Image("word-fight"), 0.9f).At(0.1f, static () => GlobalAudioCtrl.I?.Voice("fight")).AtEnd(onAnimateFinish);
        Define("boss_ko", new Image("word-boss-ko"), 1.9f).AtEnd(onAnimateFinish);
        Define("time_over", new Image("word-time"), 1.9f).AtEnd(onAnimateFinish);
        Define("lose", new Image("word-lose"), 1.4f).AtEnd(onAnimateFinish);
        Clear();
    }

    public void showFight() => Play("fight");

    public void showBossKO(bool heavy)
    {
        GlobalAudioCtrl.I?.Voice(heavy ? "ko_heavy" : "ko");
        Play("boss_ko");
    }

    public void showTimeOver() => Play("time_over");

    public void showLose() => Play("lose");
}

using Yearlight.App.FightHud;

namespace Yearlight.Spare.Ui;

/// <summary>The words of a fight by names without parameters, as clips and tools call them.</summary>
public static class FightWordsTools
{
    extension(FightWordsCtrl words)
    {
        public void round1() => words.showRound(1);
        public void round2() => words.showRound(2);
        public void round3() => words.showRound(3);
        public void round4() => words.showRound(4);
        public void finalRound() => words.showFinalRound();
        public void fight() => words.showFight();
        public void KO() => words.showKO(heavy: false);
        public void KOHeavy() => words.showKO(heavy: true);
        public void drawGame() => words.showDrawGame();
        public void timeOver() => words.showTimeOver();
        public void winner1() => words.showWinner(0, perfect: false);
        public void winner2() => words.showWinner(1, perfect: false);
        public void winnerPerfect1() => words.showWinner(0, perfect: true);
        public void winnerPerfect2() => words.showWinner(1, perfect: true);
    }
}

using Yearlight.Battle;
using Yearlight.Modes.Challenge.Hud;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>What the sequences of a run show; absent when nobody watches.</summary>
internal static class ChallengeScreen
{
    public static ChallengeUICtrl? Hud => GameCtrl.I?.UICtrl as ChallengeUICtrl;

    public static ChallengeWordsCtrl? Words => Hud?.wordsCtrl;
}

using Yearlight.Battle;
using Yearlight.Modes.Challenge.Hud;

namespace Yearlight.Modes.Challenge;

/// <summary>The display of a run; absent when nobody watches.</summary>
internal static class ChallengeScreen
{
    public static ChallengeUICtrl? Hud => GameCtrl.I?.UICtrl as ChallengeUICtrl;

    public static ChallengeWordsCtrl? Words => Hud?.wordsCtrl;
}

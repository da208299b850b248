using Yearlight.App.FightHud;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle;
using Yearlight.Battle.View.Cameras;

namespace Yearlight.Modes;

/// <summary>
/// What a mode shows around its fight. Whatever of it is missing counts as over at once,
/// so that a fight runs the same when nobody watches.
/// </summary>
internal static class FightScreen
{
    private static readonly NoTransitions None = new();

    public static FightUICtrl? Hud => GameCtrl.I?.UICtrl as FightUICtrl;

    public static ITransUI Trans => GameHost.I.Find<ITransUI>() ?? None;

    public static CameraCtrl? Camera => GameCtrl.I?.cameraCtrl;

    public static bool WordsFinished => Hud?.wordsCtrl.isAnimateFinished ?? true;

    private sealed class NoTransitions : ITransUI
    {
        public bool transFinished => true;

        public void transOut(TransType type, float duration, Action? callback) => callback?.Invoke();

        public void transIn(TransType type, float duration, Action? callback) => callback?.Invoke();

        public void blackScreen() { }

        public void HideAll() { }
    }
}

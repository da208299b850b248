using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Results;

namespace Yearlight.Spare.Ui.Results;

/// <summary>More for the end of a challenge.</summary>
public static class ChallengeGameSetUIExtras
{
    extension(ChallengeGameSetUI)
    {
        /// <summary>For a button of the screen.</summary>
        public static void showSetting() => DialogManager.I?.ShowDialog("setting");
    }
}

using Yearlight.Data.Fighters;
using Yearlight.Input.Computer;
using Yearlight.Modes.Practice;

namespace Yearlight.Spare.Modes;

/// <summary>A tutorial whose last fight is one.</summary>
public static class TutorialGameCtrlExtras
{
    extension(TutorialGameCtrl mode)
    {
        /// <summary>The opponent, who has stood there so far, fights for himself.</summary>
        public void startP2AI()
        {
            if (mode.getP2() is not { } fighter) return;
            fighter.inputer = new AIInput();
            FighterAICtrl driver = fighter.Owner.GetOrAdd<FighterAICtrl>();
            driver.level = fighterAIConst.AILevel.EASY;
            driver.enableAI();
        }
    }
}

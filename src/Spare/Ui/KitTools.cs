using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Focus;
using Yearlight.App.Selection;
using Yearlight.App.Startup;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Ui.Activities;
using Yearlight.Ui.TopBar;

namespace Yearlight.Spare.Ui;

/// <summary>What buttons and tools may ask of screens, and those of the game do not.</summary>
public static class KitTools
{
    extension(FocusBtnGroup group)
    {
        /// <summary>Makes the buttons anew from the same data.</summary>
        public void refresh() => group.buildList();
    }

    extension(MenuScreen screen)
    {
        public void showSetting() => DialogManager.I?.ShowDialog("setting");
    }

    extension(MenuCtrler menu)
    {
        public void enterOL() => menu.LoadScene(SceneNames.Online);

        public void LoadScene(string scene) => GlobalCtrl.I.LoadScene(scene);

        public void showRedeem() => ActivityUI.I.showRedeem();

        public void showSign() => ActivityUI.I.showSign(isAutoShow: false);
    }

    extension(InitState start)
    {
        public void initUI() => MoreStateUI.ALWAYS_SHOW = true;
    }

    extension(MoreStateUI chooser)
    {
        public FighterStateVO? getSelectedState() => chooser.GetFighterState();

        public bool isSelectingStates() => chooser.IsActive;
    }

    extension(GameTopUI bar)
    {
        public void showDialog(string id) => DialogManager.I?.ShowDialog(id);
    }

    extension(TipsCtrl)
    {
        /// <summary>Both players read the same.</summary>
        public static string GetSelectTip(bool is2p) => TipsCtrl.GetTips(is2p ? TipsType.双人选人界面 : TipsType.单人选人界面);
    }

    extension(UIUtils)
    {
        public static string zeroBeforeInt(long num, int digit) => num.ToString().PadLeft(digit, '0');

        /// <summary>Lets go of the pictures that images hold.</summary>
        public static void disposeImage(IEnumerable<Image?>? images)
        {
            foreach (Image? image in images ?? []) image?.Picture = null;
        }
    }
}

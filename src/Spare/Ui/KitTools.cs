using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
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

    extension(GameTopUI bar)
    {
        public void showDialog(string id) => DialogManager.I?.ShowDialog(id);
    }
}

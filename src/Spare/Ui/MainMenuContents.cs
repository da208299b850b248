using Yearlight.App.FrontEnd;

namespace Yearlight.Spare.Ui;

/// <summary>Which buttons the main menu shows. It takes them when it first comes on, so choose before.</summary>
public static class MainMenuContents
{
    extension(MainMenuUI menu)
    {
        public UiNode getActiveContent()
        {
            if (menu.ContentSingle.ActiveSelf) return menu.ContentSingle;
            menu.NormalContent.ActiveSelf = true;
            return menu.NormalContent;
        }

        public bool setActiveContent(UiNode? content)
        {
            if (content == null) return false;
            foreach (UiNode known in (ReadOnlySpan<UiNode>)[menu.NormalContent, menu.ContentSingle]) known.ActiveSelf = known == content;
            return true;
        }
    }
}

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

        /// <summary>More buttons than the screen is wide: moves them along until this one is whole on it.</summary>
        public void BringIntoView(MenuBtn btn)
        {
            const float margin = 50;
            UiNode content = menu.getActiveContent();
            float middle = content.Position.X + btn.LocalPosition.X - content.Corner.X, half = btn.Size.X / 2, view = Canvas.Standard.X;
            float beyond = middle + half > view ? middle + half - view + margin : middle - half < 0 ? middle - half - margin : 0;
            content.Position -= new Vector2(beyond, 0);
        }
    }
}

namespace Yearlight.Battle.View;

/// <summary>The pages of a tutorial, over its fight.</summary>
public interface ITutorialFightUI
{
    void InitAndShow(Action onSkipTutorial);

    void Show(string stepName);

    void ShowPassed();

    void HideAll();

    void hideSkipButton();
}

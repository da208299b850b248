using Yearlight.App.FightHud;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Battle.View;
using Yearlight.Input;

namespace Yearlight.App.Tutorial;

/// <summary>What a tutorial shows over its fight: one page at a time, and the way out.</summary>
public sealed class TutorialFightUI : OnPicture, ITutorialFightUI
{
    /// <summary>What is left of a page while somebody is behind it, how soon, and from which height of the feet on.</summary>
    private const float SeeThrough = 0.25f, FadeTime = 0.12f, Height = 1;

    private readonly Dictionary<string, UiNode> _stepCache = [];
    private readonly TutorialFightChildUI _layout = new();
    private Action? _onSkipTutorial;
    private bool _wasAsked;

    public TutorialFightUI()
    {
        ActiveSelf = false;
        Add(_layout);
        _layout.SkipButton.Clicked += onClickSkip;
    }

    /// <param name="onSkipTutorial">After the player has confirmed it.</param>
    public void InitAndShow(Action onSkipTutorial)
    {
        _onSkipTutorial = onSkipTutorial;
        ActiveSelf = true;
        _stepCache.Clear();
        foreach (UiNode page in _layout.STEPS.Children) _stepCache.Add(page.Name, page);
        HideAll();
    }

    /// <summary>Shows the page of this step alone.</summary>
    public void Show(string stepName)
    {
        HideAll();
        _layout.ActiveSelf = _stepCache.TryGetValue(stepName, out UiNode? page);
        if (page != null) page.ActiveSelf = true;
        else Log.Error($"Tutorial Error: step: {stepName} is null!");
    }

    /// <summary>The player has done what the page asks.</summary>
    public void ShowPassed() => _layout.LightNext();

    public void HideAll()
    {
        _layout.ActiveSelf = false;
        foreach (UiNode page in _stepCache.Values) page.ActiveSelf = false;
    }

    public void hideSkipButton() => _layout.SkipButton.ActiveSelf = false;

    public void onClickSkip()
    {
        if (_onSkipTutorial != null && _layout.SkipButton.IsActive)
            DialogManager.I?.Confirm("跳过教程？\n (完成教程可获得奖励)", _onSkipTutorial, defaultSelectYes: false);
    }

    protected override void DisplayFrame()
    {
        bool isAsked = DialogManager.I?.IsShowingDialog() == true;
        // The press that answers a question does not ask it again.
        if (!isAsked && !_wasAsked && PauseKey.WentDown) onClickSkip();
        _wasAsked = isAsked;
        LetBeSeen();
    }

    /// <summary>The page pales while somebody jumps or flies behind it.</summary>
    private void LetBeSeen()
    {
        bool isBehind = GameCtrl.I.getGameModeCtrl()?.getPlayers().Exists(static fighter => (float)fighter.GetPos().Y > Height) == true;
        float step = GameHost.I.Clock.DisplayDelta / FadeTime;
        _layout.Alpha = Math.Clamp(_layout.Alpha + (isBehind ? -step : step), SeeThrough, 1);
    }
}

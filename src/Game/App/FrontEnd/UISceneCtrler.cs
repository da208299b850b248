using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.App.Tutorial;
using Yearlight.App.Updates;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Loop;

namespace Yearlight.App.FrontEnd;

/// <summary>The front end: logo, title and main menu, of which one is on.</summary>
public sealed class UISceneCtrler : UiNode
{
    private const float FadeTime = 0.3f;

    private readonly List<UiNode> _states = [];

    public UISceneCtrler()
    {
        logoState = Add(new LogoCtrler(() => showState(_states[(int)UIState.TITLE])));
        titleState = Add(new TitleCtrler(enterGame));
        menuState = Add(new MenuCtrler());
        _states.AddRange([logoState, titleState, menuState]);
        showState(_states[(int)startUIState]);
    }

    /// <summary>Where the front end begins the next time it comes on.</summary>
    public static UIState startUIState
    {
        get => MainMenu.OpensWith;
        set => MainMenu.OpensWith = value;
    }

    public UiNode logoState { get; }

    public UiNode titleState { get; }

    public UiNode menuState { get; }

    public void showState(UiNode state)
    {
        foreach (UiNode known in _states) known.ActiveSelf = known == state;
    }

    protected override void Started()
    {
        GlobalUI.I?.transUI.HideAll();
        if (menuState.ActiveSelf)
        {
            GlobalUI.I?.transUI.Open(menuState, TransType.V_BOX, FadeTime);
            TutorialCtrl.I.getPassReward();
        }
        GlobalAudioCtrl.I?.BGM("OP");
        CheckUpdateCtrl.Check().Report("Asking for a newer version");
    }

    /// <summary>Who is new meets the tutorial before the menu.</summary>
    private void enterGame()
    {
        if (TutorialCtrl.I.firstTimeDoTutorial()) Add(new Backdrop("ground") { Alpha = 0.55f });        // while it is read
        else showState(menuState);
    }
}

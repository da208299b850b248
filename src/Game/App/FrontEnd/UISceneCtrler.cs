using Yearlight.App.Kit;
using Yearlight.App.Tutorial;
using Yearlight.App.Updates;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Sound;
using Yearlight.Modes;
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
    public static UIState startUIState { get; set; } = UIState.LOGO;

    public UiNode logoState { get; }

    public UiNode titleState { get; }

    public UiNode menuState { get; }

    /// <summary>The one way back to the main menu, for every screen.</summary>
    public static void ReturnToMenu()
    {
        startUIState = UIState.MENU;
        GlobalUI.I?.transUI.blackScreen();          // until the menu has its places
        GlobalCtrl.I.LoadScene(FrontEndScene.Name);
    }

    public void showState(UiNode state)
    {
        foreach (UiNode known in _states) known.ActiveSelf = known == state;
    }

    protected override void Started()
    {
        GlobalUI.I?.transUI.HideAll();
        if (menuState.ActiveSelf)
        {
            GlobalUI.I?.transUI.transIn(TransType.V_BOX, FadeTime);
            TutorialCtrl.I.getPassReward();
        }
        GlobalUI.I?.ShowLoadErrors();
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

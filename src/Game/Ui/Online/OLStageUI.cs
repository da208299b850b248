using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Online;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Ui.Activities;

namespace Yearlight.Ui.Online;

/// <summary>The online screen: the choice of a network, its hall of rooms, or the room itself.</summary>
public sealed class OLStageUI : MenuScreen
{
    private const float FadeTime = 0.3f;

    private readonly List<OLSubStageUI> uiList;
    private OLSubStageUI? _shown;

    public OLStageUI()
    {
        I = this;
        Size = Canvas.Standard;
        serverStageUI = new OLServerStageUI();
        hallStageUI = new OLHallStageUI();
        roomStageUI = new OLRoomStageUI();
        uiList = [serverStageUI, hallStageUI, roomStageUI];
        foreach (OLSubStageUI page in uiList) Add(page.Hidden());
    }

    public static OLStageUI? I { get; private set; }

    public OLServerStageUI serverStageUI { get; }

    public OLHallStageUI hallStageUI { get; }

    public OLRoomStageUI roomStageUI { get; }

    /// <summary>Shows one page; the one that is shown already begins anew.</summary>
    public void SetActiveUI(OLSubStageUI? ui)
    {
        if (ui == null) return;
        foreach (OLSubStageUI page in uiList)
        {
            if (page != ui) page.UnInit();
            page.ActiveSelf = page == ui;
        }
        _shown = ui;
        ui.Init();
    }

    /// <summary>What the player may get today for playing online.</summary>
    public void showOLReward() => ActivityUI.I?.showOLReward();

    /// <summary>Leaves online play.</summary>
    public void BackToMenu()
    {
        Leave();
        MainMenu.Return();
    }

    /// <summary>Who comes back from choosing fighters or from a fight is still in the room.</summary>
    protected override void Started()
    {
        SetActiveUI(OLManager.I?.isRoomGaming() == true ? roomStageUI : serverStageUI);
        GameHost.I.Find<IAnalytics>()?.OnEvent(AnalyticsEvent.GameModeOnline);
        GlobalAudioCtrl.I?.BGM("SELECT");
        GlobalUI.I?.transUI.Open(this, TransType.DARK, FadeTime);
    }

    protected override void ReadKeys(MenuInput keys) => _shown?.ReadKeys(keys);

    protected override void Destroyed()
    {
        if (I == this) I = null;
        foreach (OLSubStageUI page in uiList) page.UnInit();
        base.Destroyed();
    }
}

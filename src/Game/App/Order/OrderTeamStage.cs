using Yearlight.App.Kit;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Transitions;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform.Loop;
using Yearlight.Ui.TopBar;

namespace Yearlight.App.Order;

/// <summary>Both teams set the order in which their fighters go in; then the fight is loaded.</summary>
public sealed class OrderTeamStage : UiNode
{
    private const float FadeTime = 0.3f, PauseAfterOrder = 1, Rest = 1;

    private static readonly (MenuKey, string)[] Keys = [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "返回菜单")];

    private readonly OrderGroupUI group1, group2;
    private readonly KeyBar _keyBar;

    public OrderTeamStage()
    {
        Size = Canvas.Standard;
        Add(new DuelGround(GameRunModel.I.fightModeData));
        group2 = Add(new OrderGroupUI(2));
        group1 = Add(new OrderGroupUI(1));
        Add(new Image("tag-1p").At(30, 92));
        Add(new Image(GameModes.Current.Rival == Rival.Computer ? "tag-cpu" : "tag-2p").At(1204, 92));
        Add(new GameTopUI(GameTopState.SELECT_FIGHTER, "排定出战顺序") { backToMainMenuNeedConfirm = true }).Add(new TipsText(TipsType.顺序界面)).At(600, 31);
        _keyBar = Add(new KeyBar(Keys) { HintsOf2 = GameModes.Current.Rival == Rival.Player2 ? Keys : [] });
        group1.onOrderFinish += onGroup1Finish;
        group2.onOrderFinish += onGroup2Finish;
    }

    /// <summary>Against the computer, player 1 orders its team after his own.</summary>
    public void onGroup1Finish()
    {
        checkAllFinish();
        if (!group2.finished && group2.menuInput?.setting == GlobalModel.I.gameSettingModel.P1Input) group2.TakeKeys();
    }

    public void onGroup2Finish() => checkAllFinish();

    protected override void Started()
    {
        GameUtils.gameTimeScale = Fix64.One;
        GlobalUI.I!.Loader.hide();
        GlobalUI.I.transUI.transIn(TransType.DARK, FadeTime, () =>
        {
            group1.InitSelect();
            group2.InitSelect();
        });
    }

    protected override void DisplayFrame()
    {
        group1.Render();
        group2.Render();
    }

    private void checkAllFinish()
    {
        Log.Info("checkAllFinish");
        if (!group1.finished || !group2.finished) return;
        InputEnabled = false;
        _keyBar.ActiveSelf = false;         // the loading bar takes its place
        Delay(PauseAfterOrder, () => FightLoading.Run(this, Rest).Report("Loading the fight"));
    }
}

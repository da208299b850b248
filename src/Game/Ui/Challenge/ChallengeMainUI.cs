using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Pages;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Challenge;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Modes.Challenge;

namespace Yearlight.Ui.Challenge;

/// <summary>All challenges, a page each.</summary>
public sealed class ChallengeMainUI : MenuScreen
{
    private readonly ScrollPageUI scrollPageUI;
    private readonly Pager _pager;
    private List<ChallengeStageItemUI> stageItems = [];

    public ChallengeMainUI()
    {
        Size = Canvas.Standard;
        Add(new Backdrop("ground"));
        scrollPageUI = Add(new ScrollPageUI(new ScrollPageSetting { pageNum = 1, startPos = new(190, 98) }).Filling());
        scrollPageUI.PageChanged += ShowPage;
        _pager = Add(new Pager());
        _pager.onPrev += OnPrevClick;
        _pager.onNext += OnNextClick;
        Add(new KeyBar((MenuKey.LeftRight, "换关"), (MenuKey.Confirm, "开始"), (MenuKey.Cancel, "返回")));
    }

    private static List<ChallengeStageConfig> Stages => ChallengeService.I.GetConfigDatabase()?.stageConfigs ?? [];

    /// <summary>The one that is seen.</summary>
    public ChallengeStageConfig? GetCurrentStageConfig() => Stages.ElementAtOrDefault(scrollPageUI.CurPageIndex);

    public void RefreshUI()
    {
        RefreshCountUI();
        RefreshStageList();
    }

    public void RefreshCountUI()
    {
        foreach (ChallengeStageItemUI item in stageItems) item.SetRemainingCount(ChallengeService.I.GetDailyRemainingCount(item.config.stageId));
    }

    public void RefreshStageList()
    {
        foreach (ChallengeStageItemUI item in stageItems) item.Destroy();
        stageItems = Stages.ConvertAll(MakeItem);
        scrollPageUI.SetItems(stageItems, keepCurPage: false);
        // Whoever comes back from a challenge finds it again.
        scrollPageUI.JumpPage(Math.Max(0, Stages.FindIndex(static stage => stage == ChallengeService.I.GetStageConfig())));
        ShowPage();
    }

    public void PrevStage() => scrollPageUI.PrevPage();

    public void NextStage() => scrollPageUI.NextPage();

    public void OnPrevClick() => Turn(PrevStage);

    public void OnNextClick() => Turn(NextStage);

    /// <summary>Begins the run, if an attempt is left today.</summary>
    /// <param name="config">Without one, the stage that is seen.</param>
    public void TryStartChallenge(ChallengeStageConfig? config)
    {
        config ??= GetCurrentStageConfig();
        if (config == null || IsLeaving) return;
        if (!ChallengeService.I.CanChallenge(config.stageId))
        {
            DialogManager.I?.Alert("提示", "今日挑战次数已用完", null);
            return;
        }
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (ChallengeService.I.LoadAndStart(config.stageId, config.fixedFighterId)) Leave();
        else DialogManager.I?.Alert("这场挑战的人物或场地缺失，暂时不能开始。");
    }

    protected override void Started()
    {
        ChallengeService.I.OnChallengeCountUpdated += OnChallengeCountUpdated;
        AtEnd(() => ChallengeService.I.OnChallengeCountUpdated -= OnChallengeCountUpdated);
        RefreshUI();
        GlobalAudioCtrl.I?.BGM("SELECT");
        GlobalUI.I?.transUI.Open(this, TransType.DARK, 0.5f);
    }

    protected override void ReadKeys(MenuInput keys)
    {
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm(), back = keys.Cancel() | keys.Exit();
        if (left) OnPrevClick();
        if (right) OnNextClick();
        if (back)
        {
            Leave();
            MainMenu.Return();
        }
        else if (confirm)
        {
            TryStartChallenge(null);
        }
    }

    private void OnChallengeCountUpdated(string stageId, int remaining) => RefreshCountUI();

    private ChallengeStageItemUI MakeItem(ChallengeStageConfig stage)
    {
        ChallengeStageItemUI item = new(stage, ChallengeService.I.GetDailyRemainingCount(stage.stageId), ChallengeService.I.IsFirstClear(stage.stageId));
        item.OnStartClicked += TryStartChallenge;
        return item;
    }

    private void Turn(Action turn)
    {
        int before = scrollPageUI.CurPageIndex;
        turn();
        if (scrollPageUI.CurPageIndex != before) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
    }

    private void ShowPage() => _pager.setPage(scrollPageUI.CurPageIndex + 1, scrollPageUI.TotalPage);
}

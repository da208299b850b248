using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Modes.Challenge;

namespace Yearlight.Spare.Ui.Challenge;

/// <summary>Says how a challenge went and what it paid.</summary>
public sealed class ChallengeResultUI : DialogBase
{
    private const float Width = 700, Height = 380, CellWidth = 140;

    private readonly UiNode rewardContent;
    private readonly Text firstClearText;
    private readonly Button retryBtn, returnBtn;
    private bool isVictory, retryFocused = true;
    private string stageId = "";

    public ChallengeResultUI() : base(Width, Height)
    {
        firstClearText = Add(new Text("首通奖励已发放！", "label", "lamp", 0.5f)).At(Width / 2, 104);
        rewardContent = Add(new UiNode().At(0, 140, Width, 70));
        retryBtn = Add(new Button("再次挑战", "m", align: 0.5f).At(110, 280, 200, 52).OnClick(OnRetryClick));
        returnBtn = Add(new Button("返回", "m", align: 0.5f).At(390, 280, 200, 52).OnClick(OnReturnClick));
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定")];

    public void InitResult(bool isVictory, string stageId) => (this.isVictory, this.stageId) = (isVictory, stageId);

    public override void BeforeShow()
    {
        Title = isVictory ? "挑战成功" : "挑战失败";
        firstClearText.ActiveSelf = isVictory && ChallengeService.I.IsFirstClear(stageId);
        ShowRewards();
        retryFocused = true;
        UpdateButtonFocus();
    }

    public override void renderInput()
    {
        if (menuInput.Left() | menuInput.Right()) ToggleButtonFocus();
        if (menuInput.Confirm() | IsCancelled(menuInput)) Close();
    }

    public void TryRetry() => Close();

    public void ReturnToMain() => Close();

    public void OnRetryClick() => TryRetry();

    public void OnReturnClick() => ReturnToMain();

    public void ToggleButtonFocus()
    {
        retryFocused = !retryFocused;
        UpdateButtonFocus();
    }

    public void UpdateButtonFocus() => (retryBtn.Interactable, returnBtn.Interactable) = (retryFocused, !retryFocused);

    private void ShowRewards()
    {
        rewardContent.DestroyChildren();
        if (ChallengeService.I.GetStageConfig(stageId) is not { } stage) return;
        List<MissionRewardItem> paid = isVictory ? [.. stage.clearRewards, .. firstClearText.ActiveSelf ? stage.firstClearRewards : []] : stage.failRewards;
        for (int i = 0; i < paid.Count; i++)
            rewardContent.Add(new RewardItemUI(paid[i].ToReward()).Middle((i - (paid.Count - 1) / 2f) * CellWidth));
    }
}

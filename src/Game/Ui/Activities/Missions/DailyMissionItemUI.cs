using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;
using Yearlight.Player.Activities.Missions;

namespace Yearlight.Ui.Activities.Missions;

/// <summary>One of today's missions: how far it is, what it pays.</summary>
public sealed class DailyMissionItemUI : PointedBtn
{
    /// <summary>One for each <see cref="GameModeType"/>.</summary>
    private static readonly string[] missionIcons = ["icon-ready", "icon-fighter", "icon-exp", "icon-signal", "icon-gamepad", "icon-video"];

    private readonly DailyMissionData missionData;
    private readonly Image _row, _choice, progressFill;
    private readonly Text descriptionText, progressText, claimBtnLabel;
    private readonly UiNode progressGo;

    public DailyMissionItemUI(DailyMissionData missionData)
    {
        this.missionData = missionData;
        Size = new(928, 56);
        _row = Add(new Image("row-idle").Filling());
        Add(new Image(missionIcons[(int)missionData.gameMode]).At(38, 12, 32, 32));
        descriptionText = Add(new Text(missionData.description, "button", "bone") { MaxWidth = 250 }.At(80, 28));
        progressGo = Add(new UiNode().At(340, 0, 260, 56));
        progressGo.Add(new Image("exp").At(0, 22, 190, 12));
        progressFill = progressGo.Add(new Image("exp-fill").At(0, 22, 190, 12));
        progressText = progressGo.Add(new Text("", "label", "mist", 0.5f).At(226, 28));
        Add(new RewardCells().At(600, 12)).Show(missionData.rewards);
        _choice = Add(new Image("choice").At(790, 9, 108, 38));
        claimBtnLabel = Add(new Text("", "label", "bone", 0.5f).At(844, 28));
        RefreshUI();
    }

    public bool CanClaim => missionData.status == MissionStatus.CanClaim;

    public void RefreshUI()
    {
        bool isClaimed = missionData.status == MissionStatus.Claimed;
        progressGo.ActiveSelf = !isClaimed;
        progressText.Content = $"{missionData.currentProgress}/{missionData.targetCount}";
        progressFill.Part = missionData.currentProgress / (float)missionData.targetCount;
        _choice.Show(CanClaim ? "choice-lit" : "choice").ActiveSelf = !isClaimed;
        claimBtnLabel.Content = isClaimed ? "已领取" : CanClaim ? "领取" : "进行中";
        claimBtnLabel.Colour = Theme.Current.Colour(CanClaim ? "ink" : "mist");
    }

    public override void CallSelect()
    {
        base.CallSelect();
        if (DailyMissionService.I.ClaimMissionReward(missionData.taskId)) RefreshUI();
    }

    protected override void UpdateByFocus(bool v)
    {
        _row.Show(v ? "row-focus" : "row-idle");
        descriptionText.Colour = Theme.Current.Colour(v ? "flame" : "bone");
    }
}

using Yearlight.Data.Player;
using Yearlight.Player.Activities.Missions;

namespace Yearlight.Ui.Activities.Missions;

/// <summary>Today's missions, what they pay, and the day's score with its prize.</summary>
public sealed class DailyMissionUI : ActivityDialog
{
    private const int MAX_SCORE = DailyMissionService.MAX_SCORE, Marks = 5;
    private const float RowTop = 86, RowStep = 62, BarLeft = 86, BarTop = 460, BarLength = 640;

    private readonly Text scoreText, scoreHintText;
    private readonly Image scoreProgressFill;
    private readonly Image[] _lamps = new Image[Marks];
    private readonly Text[] _marks = new Text[Marks];
    private readonly List<DailyMissionItemUI> missionItems = [];
    private MaxRewardBtn? maxRewardBtn;

    public DailyMissionUI() : base(1060, 566, "每日任务")
    {
        Add(new Text("今日灯火", "label", "lamp").At(BarLeft, BarTop - 38));
        scoreText = Add(new Text("", "label", "white").At(BarLeft + 92, BarTop - 38));
        scoreHintText = Add(new Text("", "note", "mist").At(BarLeft + 170, BarTop - 38));
        Add(new Image("progress").At(BarLeft, BarTop, BarLength, 24));
        scoreProgressFill = Add(new Image("progress-fill").At(BarLeft, BarTop, BarLength, 24));
        for (int i = 0; i < Marks; i++)
        {
            float x = BarLeft + BarLength * (i + 1) / Marks - 14;
            _lamps[i] = Add(new Image("lamp-off").At(x - 20, BarTop - 22, 40, 64));
            _marks[i] = Add(new Text($"{MAX_SCORE * (i + 1) / Marks}", "tag", "mist", 0.5f).At(x, BarTop + 58));
        }
    }

    private static DailyMissionService Service => DailyMissionService.I;

    public override void BeforeShow()
    {
        Service.CheckAndRefreshIfNeeded();
        BuildRows();
        RefreshUI();
    }

    public override void AfterShow()
    {
        base.AfterShow();
        Service.OnMissionsRefreshed += BuildRows;
        Service.OnProgressUpdated += RefreshMissionList;
        Service.OnScoreUpdated += OnScoreUpdated;
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        Service.OnMissionsRefreshed -= BuildRows;
        Service.OnProgressUpdated -= RefreshMissionList;
        Service.OnScoreUpdated -= OnScoreUpdated;
    }

    public void RefreshUI()
    {
        RefreshScoreUI();
        RefreshMissionList();
        RefreshMaxRewardUI();
    }

    public void RefreshScoreUI()
    {
        int score = Service.TotalScore;
        scoreText.Content = $"{score}/{MAX_SCORE}";
        scoreProgressFill.Part = score / (float)MAX_SCORE;
        scoreHintText.Content = score >= MAX_SCORE ? "已达成！" : $"距离满分还差 {MAX_SCORE - score} 分";
        for (int i = 0; i < Marks; i++)
        {
            bool isLit = score >= MAX_SCORE * (i + 1) / Marks;
            _lamps[i].Show(isLit ? "lamp-on" : "lamp-off");
            _marks[i].Colour = Theme.Current.Colour(isLit ? "lamp" : "mist");
        }
    }

    public void RefreshMissionList()
    {
        foreach (DailyMissionItemUI item in missionItems) item.RefreshUI();
    }

    public void RefreshMaxRewardUI() => maxRewardBtn?.Refresh();

    /// <summary>Another day has other missions. The prize is the last thing that the focus reaches.</summary>
    private void BuildRows()
    {
        Items.Content.DestroyChildren();
        missionItems.Clear();
        foreach (DailyMissionData mission in Service.Missions ?? [])
            missionItems.Add(Items.Content.Add(new DailyMissionItemUI(mission).At(66 - missionItems.Count * 4, RowTop + missionItems.Count * RowStep)));
        maxRewardBtn = Items.Content.Add(new MaxRewardBtn().At(764, BarTop - 14, 234, 52));
        maxRewardBtn.onSelect += _ => OnMaxRewardClick();
        Items.buildList();
        Items.Focus(Math.Max(0, missionItems.FindIndex(static item => item.CanClaim)));
    }

    private void OnScoreUpdated(int totalScore)
    {
        RefreshScoreUI();
        RefreshMaxRewardUI();
    }

    private void OnMaxRewardClick()
    {
        if (Service.ClaimMaxReward()) RefreshMaxRewardUI();
    }
}

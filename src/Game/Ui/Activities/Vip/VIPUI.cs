using Yearlight.App.Kit;
using Yearlight.Data.Player;
using Yearlight.Player.Activities.Vip;

namespace Yearlight.Ui.Activities.Vip;

/// <summary>The level of who watches many videos, what it pays today, and all the levels.</summary>
public sealed class VIPUI : ActivityDialog
{
    private const float RowStep = 80;

    private readonly Text levelText, levelNameText, adCountText, progressHintText, totalAdCountText, _promise;
    private readonly Image levelIcon, progressFill;
    private readonly RewardCells currentRewardContent;
    private readonly Button claimBtn;
    private readonly List<VIPLevelItemUI> levelItems = [];

    public VIPUI() : base(1060, 540, "观灯等级")
    {
        levelIcon = Add(new Image("icon-sign").At(70, 96, 64, 64));
        levelNameText = Add(new Text("", "title", "white") { MaxWidth = 230 }.At(148, 110));
        levelText = Add(new Text("", "label", "lamp").At(150, 148));
        adCountText = Add(new Text("", "note", "bone").At(70, 206));
        Add(new Image("progress").At(66, 224, 320, 22));
        progressFill = Add(new Image("progress-fill").At(66, 224, 320, 22));
        progressHintText = Add(new Text("", "note", "mist").At(66, 268));
        Add(new Text("今日奖励", "label", "lamp").At(62, 320));
        currentRewardContent = Add(new RewardCells().At(62, 340));
        _promise = Add(new Text("升到 VIP1 级后，每天都能领", "note", "mist").At(58, 398));
        claimBtn = Add(new Button("", "m", align: 0.5f).At(56, 392, 250, 52).OnClick(TryClaimReward));
        totalAdCountText = Add(new Text("", "note", "mist").At(52, 480));
    }

    public override (MenuKey Key, string What)[] KeyHints => Service.CanClaimDailyReward
        ? [(MenuKey.UpDown, "看等级"), (MenuKey.Confirm, "领取今日奖励"), (MenuKey.Cancel, "关闭")]
        : [(MenuKey.UpDown, "看等级"), (MenuKey.Cancel, "关闭")];

    private static VIPService Service => VIPService.I;

    public override void BeforeShow()
    {
        Service.CheckAndRefreshIfNeeded();
        RefreshUI();
    }

    public override void AfterShow()
    {
        base.AfterShow();
        Service.OnLevelUpdated += OnLevelUpdated;
        Service.OnAdCountUpdated += OnAdCountUpdated;
        Service.OnDailyRewardClaimed += RefreshDailyRewardUI;
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        Service.OnLevelUpdated -= OnLevelUpdated;
        Service.OnAdCountUpdated -= OnAdCountUpdated;
        Service.OnDailyRewardClaimed -= RefreshDailyRewardUI;
    }

    public void RefreshUI()
    {
        RefreshCurrentLevelUI();
        RefreshProgressUI();
        RefreshDailyRewardUI();
        RefreshLevelList();
    }

    public void TryClaimReward()
    {
        if (isActive) Service.ClaimDailyReward();
    }

    /// <summary>The levels are only looked at.</summary>
    protected override void OnConfirm() => TryClaimReward();

    private void OnLevelUpdated(int newLevel) => RefreshUI();

    private void OnAdCountUpdated(int totalCount) => RefreshProgressUI();

    private void RefreshCurrentLevelUI()
    {
        VIPLevelConfig? level = Service.GetCurrentLevelData();
        levelText.Content = Service.CurrentLevel <= 0 ? "普通玩家" : $"广告VIP{Service.CurrentLevel}级";
        levelNameText.Content = level is { levelName.Length: > 0 } ? level.levelName : "未解锁";
        if (level is { levelIcon.Length: > 0 }) levelIcon.Show(level.levelIcon);
        levelIcon.Alpha = level == null ? 0.4f : 1;
    }

    private void RefreshProgressUI()
    {
        (int level, int watched, int next) = (Service.CurrentLevel, Service.TotalAdWatchCount, Service.GetNextLevelRequiredCount());
        adCountText.Content = level <= 0 ? $"累计观看 {watched} 次广告" : $"当前累计 {watched} 次";
        progressHintText.Content = Service.IsMaxLevel ? "已满级！" : level <= 0 ? $"升级至VIP1级需 {next} 次" : $"距离VIP{level + 1}级还差 {next - watched} 次";
        progressFill.Part = Service.IsMaxLevel ? 1 : Service.GetProgressPercentage();
        totalAdCountText.Content = $"累计观看广告 {watched} 次";
    }

    private void RefreshDailyRewardUI()
    {
        VIPLevelConfig? level = Service.GetCurrentLevelData();
        currentRewardContent.Show((level ?? Service.AllLevels.FirstOrDefault())?.dailyRewards ?? []);
        currentRewardContent.Alpha = level == null ? 0.5f : 1;
        (claimBtn.ActiveSelf, _promise.ActiveSelf) = (level != null, level == null);
        claimBtn.Interactable = Service.CanClaimDailyReward;
        claimBtn.Label.Content = Service.DailyRewardClaimed ? "已领取" : "立即领取";
    }

    private void RefreshLevelList()
    {
        Items.Content.DestroyChildren();
        levelItems.Clear();
        foreach (VIPLevelConfig level in Service.AllLevels)
        {
            VIPLevelItemUI item = new(level, Service.CurrentLevel >= level.level, Service.CurrentLevel == level.level);
            levelItems.Add(Items.Content.Add(item.At(430 - levelItems.Count * 4, 86 + levelItems.Count * RowStep)));
        }
        Items.buildList();
        if (levelItems.Count > 0) Items.Focus(Math.Min(levelItems.Count - 1, Math.Max(Service.CurrentLevel - 1, 0)));
    }
}

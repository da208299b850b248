using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Ui.Activities.SignIn;

/// <summary>The first seven lamps, of which the player lights one a day.</summary>
public sealed class Day7SignUI : ActivityDialog
{
    private const float Step = 145, Top = 132;

    private readonly List<Day7SignItemUI> day7SignItemUIs = [];

    public Day7SignUI() : base(1120, 530, "七日点灯")
    {
        Add(new Text("每天点亮一盏，第七天整条海峡都会亮", "note", "bone", 0.5f).At(560, 92));
        foreach (RewardVO reward in GlobalModel.I.dailySetting.sevenDays.Take(Day7Track.Days)) AddDay(day7SignItemUIs.Count + 1, reward);
    }

    public override void BeforeShow()
    {
        updateItemsState();
        if (day7SignItemUIs.Count == 0) return;
        Items.Focus(day7SignItemUIs.Find(static item => item.state == SignState.Available) ?? day7SignItemUIs.Find(static item => item.state == SignState.Makeup)
            ?? day7SignItemUIs.FindLast(static item => item.state == SignState.Claimed) ?? day7SignItemUIs[0]);
    }

    public void updateItemsState()
    {
        foreach (Day7SignItemUI item in day7SignItemUIs) item.setState(Day7Track.StateOf(item.day));
    }

    /// <summary>Whoever has lit today's lamp and confirms once more is done here.</summary>
    protected override void OnConfirm()
    {
        if (Items.GetCurrentFocuseBtn() is Day7SignItemUI { state: SignState.Claimed }) Close();
        else base.OnConfirm();
    }

    private void AddDay(int day, RewardVO reward)
    {
        Day7SignItemUI item = Items.Content.Add(new Day7SignItemUI(day, reward).At(40 + (day - 1) * Step, Top));
        item.onSelect += _ => Choose(item);
        day7SignItemUIs.Add(item);
    }

    private void Choose(Day7SignItemUI item)
    {
        if (!isActive) return;
        if (item.state == SignState.Available) Sign(item);
        else if (item.state == SignState.Makeup) RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_SIGN, () => Sign(item));
    }

    private void Sign(Day7SignItemUI item)
    {
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        Day7Track.Sign(item.day, item.reward);
        updateItemsState();
        item.Light();
    }
}

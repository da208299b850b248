using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;

namespace Yearlight.Ui.Activities.Vip;

/// <summary>One level: what it asks for, what it pays every day.</summary>
public sealed class VIPLevelItemUI : PointedBtn
{
    private readonly Image _row;

    public VIPLevelItemUI(VIPLevelConfig level, bool isUnlocked, bool isCurrent)
    {
        Size = new(580, 70);
        _row = Add(new Image("row-idle").Filling());
        Add(new Image(level.levelIcon.Length > 0 ? level.levelIcon : "icon-sign") { Alpha = isUnlocked ? 1 : 0.4f }.At(44, 11, 48, 48));
        Add(new Text(level.levelName, "button") { Colour = isUnlocked ? level.levelBorderColor : Theme.Current.Colour("mist") }.At(114, 24));
        Add(new Text(isUnlocked ? $"累计 {level.requiredAdCount} 次" : $"需 {level.requiredAdCount} 次", "tag", "mist").At(112, 52));
        Add(new RewardCells().At(270, 19)).Show(level.dailyRewards);
        if (isCurrent) Add(new Text("当前", "label", "lamp", 1).At(540, 35));
        else if (!isUnlocked) Add(new Image("icon-lock").At(508, 19, 32, 32));
    }

    protected override void UpdateByFocus(bool v) => _row.Show(v ? "row-focus" : "row-idle");
}

using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;

namespace Yearlight.Ui.Activities;

/// <summary>Small rewards in a row: an icon and an amount each.</summary>
public sealed class RewardCells : UiNode
{
    private const float Step = 92, Icon = 32;

    public RewardCells() => Size = new(Step * 2, Icon);

    public void Show(IEnumerable<MissionRewardItem> rewards)
    {
        DestroyChildren();
        float x = 0;
        foreach (MissionRewardItem reward in rewards)
        {
            Add(new Image(reward.rewardType.Icon()).At(x, 0, Icon, Icon));
            Add(new Text($"x{reward.amount}", "tag", "lamp").At(x + Icon + 4, Icon / 2));
            x += Step;
        }
    }
}

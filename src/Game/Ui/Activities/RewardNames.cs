using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;

namespace Yearlight.Ui.Activities;

/// <summary>Rewards in pictures and words.</summary>
internal static class RewardNames
{
    private static readonly string[] Names = ["经验", "战魂", "人物", "试玩券", "辅助人物", "联机体力", "地图"];

    public static string Icon(this RewardType type) => RewardItemUI.GetRewardIcon(type);

    public static string Name(this RewardType type) => Names[(int)type];

    /// <summary>"经验x1000"; who or what is won by name says it.</summary>
    public static string Caption(this RewardVO reward)
    {
        string id = reward.rewardValue ?? "";
        GlobalModel data = GlobalModel.I;
        return reward.rewardType switch
        {
            RewardType.Fighter when data.fighterModel.IsExistFighter(id) => "人物 " + data.fighterModel.GetFighterParam(id).fighterName,
            RewardType.Assist when data.fZModel.IsExistFighter(id) => "辅助 " + data.fZModel.GetFZParam(id)!.fighterName,
            RewardType.Map when data.mapModel.IsExistMap(id) => "地图 " + data.mapModel.GetMapParam(id).mapName,
            _ => $"{reward.rewardType.Name()}x{id}",
        };
    }
}

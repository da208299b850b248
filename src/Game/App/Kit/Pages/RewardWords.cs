using System.Reflection;
using System.Text.Json.Serialization;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;

namespace Yearlight.App.Kit.Pages;

/// <summary>What players call each kind of reward, and its picture.</summary>
public static class RewardWords
{
    private static readonly Dictionary<RewardType, (string Icon, string? InShort)> Kinds = new()
    {
        [RewardType.Exp] = ("icon-exp", null),
        [RewardType.Ghost] = ("icon-ghost", null),
        [RewardType.Fighter] = ("icon-fighter", null),
        [RewardType.TryTicket] = ("icon-ticket", null),
        [RewardType.Assist] = ("icon-assist", "辅助"),
        [RewardType.OlEnergy] = ("icon-energy", "体力"),
        [RewardType.Map] = ("icon-stage", null),
    };

    /// <summary>As data files write them too.</summary>
    private static readonly Dictionary<RewardType, string> Names = Enum.GetValues<RewardType>().ToDictionary(static type => type, static type =>
        typeof(RewardType).GetField(type.ToString())!.GetCustomAttribute<JsonStringEnumMemberNameAttribute>()!.Name);

    /// <summary>A piece of the theme.</summary>
    public static string Icon(this RewardType type) => Kinds[type].Icon;

    public static string Name(this RewardType type) => Names[type];

    /// <summary>For narrow places.</summary>
    public static string ShortName(this RewardType type) => Kinds[type].InShort ?? Names[type];

    /// <summary>"经验x1000"; who or what is won by name says it.</summary>
    public static string Caption(this RewardVO reward)
    {
        string id = reward.rewardValue ?? "";
        GlobalModel data = GlobalModel.I;
        string? name = reward.rewardType switch
        {
            RewardType.Fighter when data.fighterModel.IsExistFighter(id) => data.fighterModel.GetFighterParam(id).fighterName,
            RewardType.Assist when data.fZModel.IsExistFighter(id) => data.fZModel.GetFZParam(id)!.fighterName,
            RewardType.Map when data.mapModel.IsExistMap(id) => data.mapModel.GetMapParam(id).mapName,
            _ => null,
        };
        return name == null ? $"{reward.rewardType.Name()}x{id}" : $"{reward.rewardType.ShortName()} {name}";
    }
}

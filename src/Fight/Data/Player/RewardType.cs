using System.Text.Json.Serialization;

namespace Yearlight.Data.Player;

/// <summary>What a player can win. Data files write the name, its label or the number.</summary>
public enum RewardType
{
    [JsonStringEnumMemberName("经验")] Exp = 0,
    [JsonStringEnumMemberName("战魂")] Ghost = 1,
    [JsonStringEnumMemberName("人物")] Fighter = 2,
    [JsonStringEnumMemberName("试玩券")] TryTicket = 3,
    [JsonStringEnumMemberName("辅助人物")] Assist = 4,
    [JsonStringEnumMemberName("联机体力")] OlEnergy = 5,
    [JsonStringEnumMemberName("地图")] Map = 6,
}

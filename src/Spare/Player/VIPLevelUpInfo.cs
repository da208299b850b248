using Yearlight.Data.Player;

namespace Yearlight.Spare.Player;

/// <summary>What a new VIP level brings; without a name and rewards when the table has no such level.</summary>
public sealed record VIPLevelUpInfo(int newLevel, string? levelName, IReadOnlyList<MissionRewardItem>? newRewards);

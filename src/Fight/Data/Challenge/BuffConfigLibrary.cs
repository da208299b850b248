namespace Yearlight.Data.Challenge;

/// <summary>What may be offered for a treasure, and after a revival.</summary>
public sealed class BuffConfigLibrary
{
    public List<BuffConfig> treasureBuffs { get; set => field = value ?? []; } = [];
    public List<BuffConfig> reviveBuffs { get; set => field = value ?? []; } = [];

    public BuffConfig? GetRandomTreasureBuff() => ListUtils.GetRandomInList(treasureBuffs);

    /// <summary>Different ones, in any order; fewer when there are no more.</summary>
    public List<BuffConfig> GetRandomTreasureBuffOptions(int count) => Draw(treasureBuffs, count);

    public List<BuffConfig> GetRandomReviveBuffOptions(int count) => Draw(reviveBuffs, count);

    private static List<BuffConfig> Draw(List<BuffConfig> from, int count)
    {
        List<BuffConfig> left = [.. from], drawn = [];
        while (drawn.Count < count && left.Count > 0)
        {
            int place = ListUtils.Random.Next(left.Count);
            drawn.Add(left[place]);
            left.RemoveAt(place);
        }
        return drawn;
    }
}

using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Data.Player;

/// <summary>The fighters and assists that a player has to earn.</summary>
public sealed class LockFighterSetting
{
    private const int GhostOfALevel = 200;

    public List<LockFighterVO> lockFighters { get; set; } = [];
    public List<LockFighterVO> lockFZFighters { get; set; } = [];

    public LockFighterVO? GetLockFighter(string fighterId, FighterType type) => Rows(type).Find(row => row.fighterId == fighterId);

    public List<string>? getLockFighterIds(FighterType type) =>
        type is FighterType.FIGHTER or FighterType.FUZHU ? Rows(type).ConvertAll(row => row.fighterId) : null;

    /// <summary>Some different ids in the order of the draw, the dearer the likelier; all of them when there are no more.</summary>
    public List<string> GetRandomLockFighters(FighterType type, int count)
    {
        List<LockFighterVO> left = [.. Rows(type)];
        List<string> drawn = [];
        while (drawn.Count < count && WeightedDraw.Pick(left, Weight) is { } row)
        {
            left.Remove(row);
            drawn.Add(row.fighterId);
        }
        return drawn;
    }

    public List<LockFighterVO> Rows(FighterType type) => type == FighterType.FUZHU ? lockFZFighters : lockFighters;

    private static double Weight(LockFighterVO row) => Math.Max(1, row.unLockGhost + GhostOfALevel * row.unLockLv);
}

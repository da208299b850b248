using static Yearlight.Engine.FighterSelectConst;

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

    /// <summary>Some different ids, the dearer the more likely; all of them when there are no more.</summary>
    public List<string> GetRandomLockFighters(FighterType type, int count)
    {
        if (count >= Rows(type).Count) return getLockFighterIds(type) ?? [];
        List<LockFighterVO> left = [.. Rows(type)];
        List<string> drawn = [];
        while (drawn.Count < count)
        {
            LockFighterVO row = Draw(left);
            left.Remove(row);
            drawn.Add(row.fighterId);
        }
        return drawn;
    }

    public List<LockFighterVO> Rows(FighterType type) => type == FighterType.FUZHU ? lockFZFighters : lockFighters;

    private static LockFighterVO Draw(List<LockFighterVO> rows)
    {
        int mark = ListUtils.Random.Next(rows.Sum(Weight));
        foreach (LockFighterVO row in rows)
            if ((mark -= Weight(row)) < 0) return row;
        return rows[^1];
    }

    private static int Weight(LockFighterVO row) => Math.Max(1, row.unLockGhost + GhostOfALevel * row.unLockLv);
}

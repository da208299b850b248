using Yearlight.Fighters.Bullets;

namespace Yearlight.Fighters.Combat;

/// <summary>The hits that a fighter took from one attacker, from the first one until it stands idle again.</summary>
public sealed class HurtHistoryVO : ISimplePoolObject
{
    private static readonly SimpleObjectPool<HurtHistoryVO> simpleObjectPool = new(50, stock: 10);

    /// <summary>In the order in which they were taken.</summary>
    public List<HistoryHurtVO> history { get; } = new(32);

    /// <summary>The round's frame in which the hurt began.</summary>
    public long startFrame { get; set; }

    public int Count => history.Count;

    public static HurtHistoryVO Get() => simpleObjectPool.Get();

    public void Add(HitVO hitVO)
    {
        HistoryHurtVO entry = HistoryHurtVO.Get();
        entry.hitVO = hitVO;
        entry.owner = hitVO.owner;
        entry.idleTimes = hitVO.owner switch
        {
            null => 0,
            BulletMain bullet => bullet.ownerMainIdleTimes,
            FighterEffectMain effect => effect.ownerMainIdleTimes,
            _ => hitVO.ownerFighter?.runData.idleTimes ?? 0,
        };
        history.Add(entry);
    }

    public HitVO? GetLastHitVO() => history is [.., var last] ? last.hitVO : null;

    public HitVO? GetHitVO(int index) => history[index].hitVO;

    public void ReturnPool()
    {
        foreach (HistoryHurtVO entry in history) entry.ReturnPool();
        history.Clear();
        simpleObjectPool.PutToPool(this);
    }

    public void Reset()
    {
        startFrame = 0;
        history.Clear();
    }
}

namespace Yearlight.Fighters.Combat;

/// <summary>One hit that a fighter took in its running hurt.</summary>
public sealed class HistoryHurtVO : ISimplePoolObject
{
    private static readonly SimpleObjectPool<HistoryHurtVO> objectPool = new(100, stock: 40);

    public HitVO? hitVO { get; set => HitVO.Keep(ref field, value); }

    public IGameSprite? owner { get; set; }

    /// <summary>The attacker's idle count when the hit was taken.</summary>
    public int idleTimes { get; set; }

    public static HistoryHurtVO Get() => objectPool.Get();

    public void ReturnPool() => objectPool.PutToPool(this);

    public void Reset()
    {
        hitVO = null;
        owner = null;
        idleTimes = 0;
    }
}

using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Events;

namespace Yearlight.Battle;

/// <summary>Makes copies of a fight's effects and bullets before they are needed, so that none is made while it runs.</summary>
public static class GameCacheUtil
{
    /// <summary>Where bullets wait: far from everything that they could hit.</summary>
    private static readonly Vector3 Aside = new(-10, -10, 0);

    /// <summary>More than that are there for the moments in which a fight needs more at once than its data foresees.</summary>
    private const int InReserve = 3;

    /// <summary>Makes idle copies once; later calls for the same template and prefix do nothing.</summary>
    public static void CachePrefab(string namePrefix, Template? prefab, int number, SceneObject? container, Vector3 defaultPos = default)
    {
        ScenePool pool = GameCtrl.I.poolManager;
        if (number <= 0 || prefab == null || pool.Has(namePrefix, prefab)) return;
        for (int i = 0; i < number + InReserve; i++)
        {
            SceneObject copy = i < number ? pool.Prepare(namePrefix, prefab) : pool.Reserve(namePrefix, prefab);
            if (i == 0) GameHost.I.Find<IPictureStore>()?.Load(copy);
            if (container != null) copy.SetParent(container);
            if (defaultPos != default) copy.Transform.LocalPosition = defaultPos;
        }
    }

    public static void CacheEffect(EffectParam? effectParam, EffectRunType runType)
    {
        if (effectParam == null) return;
        EffectCtrl? ctrl = EffectCtrl.I;
        SceneObject? container = effectParam.isBackGround ? ctrl?.bgEffectContainer : ctrl?.effectContainer;
        string prefix = EffectConst.GetPrefixByEffectRunType(effectParam.isBackGround ? EffectRunType.BACKGROUND : runType);
        int number = Math.Max(effectParam.cacheAmount, 1);
        CachePrefab(prefix, effectParam.prefab, number, container);
        CachePrefab(prefix, effectParam.prefabFlip, number, container);
    }

    public static void CacheBullet(BulletEventParam bulletEventParam)
    {
        SceneObject? container = EffectCtrl.I?.bulletContainer;
        CachePrefab(EffectConst.PREFIX_BULLET, bulletEventParam.prefab, bulletEventParam.cacheAmount, container, Aside);
        CachePrefab(EffectConst.PREFIX_BULLET, bulletEventParam.prefabFlip, bulletEventParam.cacheAmount, container, Aside);
        CacheEffect(bulletEventParam.fireEffect, EffectRunType.NORMAL);
        CacheEffect(bulletEventParam.hitEffect, EffectRunType.NORMAL);
        CacheEffect(bulletEventParam.lastHitEffect, EffectRunType.NORMAL);
    }

    /// <summary>What the events of a fighter play, fire and call up, and the burst by which it breaks out of a combo.</summary>
    public static void CacheFighterPrefabs(BaseFighter fighter)
    {
        FighterEventSysManager? manager = fighter.assetSprite?.FighterEventSysManager;
        CacheByFighterEventSysManager(manager);
        GameFactory.PrepareFighterEffect(EffectCtrl.DEFINE?.energyExplode, fighter);
        foreach (FighterEffectEventParam param in manager?.model?.GetParams<FighterEffectEventParam>() ?? [])
            GameFactory.PrepareFighterEffect(param.fighterEffectParam, fighter);
    }

    public static void CacheByFighterEventSysManager(FighterEventSysManager? fighterEventSysManager) => Walk(fighterEventSysManager, []);

    public static void CacheFighterEffect(FighterEffectParam? av) => Walk(av, []);

    public static void CacheFighterFZ(FZAssetParam? fz)
    {
        if (fz == null) return;
        CacheHelper(fz, fz.inEffect, fz.outEffectSameAsIn ? null : fz.outEffect, []);
        GameFactory.PrepareFighterFZ(fz);
    }

    /// <summary>Helpers may call up each other in a circle: each is visited once.</summary>
    private static void Walk(FighterEffectParam? av, HashSet<BaseFighterAssetParam> visited)
    {
        if (av != null) CacheHelper(av, av.inEffect, av.outEffectSameAsIn ? null : av.outEffect, visited);
    }

    private static void CacheHelper(BaseFighterAssetParam helper, EffectParam? inEffect, EffectParam? outEffect, HashSet<BaseFighterAssetParam> visited)
    {
        if (!visited.Add(helper)) return;
        CacheEffect(inEffect, EffectRunType.NORMAL);
        CacheEffect(outEffect, EffectRunType.NORMAL);
        if (helper.prefab?.Build() is not { } body) return;
        GameHost.I.Find<IPictureStore>()?.Load(body);
        Walk(body.Find<FighterEventSysManager>(), visited);
    }

    private static void Walk(FighterEventSysManager? manager, HashSet<BaseFighterAssetParam> visited)
    {
        if (manager?.model is not { } model) return;
        foreach (EffectEventParam param in model.GetParams<EffectEventParam>()) CacheEffect(param.effect, EffectRunType.NORMAL);
        foreach (BulletEventParam param in model.GetParams<BulletEventParam>()) CacheBullet(param);
        foreach (FighterEffectEventParam param in model.GetParams<FighterEffectEventParam>()) Walk(param.fighterEffectParam, visited);
    }
}

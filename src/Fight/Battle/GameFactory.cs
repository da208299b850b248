using Yearlight.Battle.Effects;
using Yearlight.Battle.Stage;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Battle;

/// <summary>
/// Makes the objects of a fight. What fights is a shell, which carries the simulation, with its drawn body below it.
/// Helpers, assists, bullets and effects come from the fight's pool when one is idle there.
/// </summary>
public static class GameFactory
{
    private static readonly string[] AssistKeepers = [EffectConst.PREFIX_FUZHU_EFFECT + "1", EffectConst.PREFIX_FUZHU_EFFECT + "2"];

    private static Newcomers Newcomers => GameCtrl.I.Newcomers;

    public static FighterMain? createFighter(FighterAssetParam? av, Fix64Vector2 pos)
    {
        if (av == null) return Missing<FighterMain>("GameFactory.createFighter :: FighterAssetParam is null!");
        if (av.prefab == null) return Missing<FighterMain>($"FighterAssetParam[{av}] prefab is null!");
        if (Newcomers.Call(av.prefab, ToWorld(pos)) is not FighterMain fighter)
        {
            fighter = NewFighter(av.prefab, pos);
            PrepareForms(av);
        }
        updateFighterMaterial(fighter, is2P: false);
        return fighter;
    }

    /// <summary>A living shell with a body below it.</summary>
    public static SceneObject createGameObjectByTemplate(string namePrefix, Template? template, Template? prefab, Fix64Vector2 pos)
    {
        if (template == null) throw new InvalidOperationException("template is null !");
        if (prefab == null) throw new InvalidOperationException("prefab is null !");
        SceneObject shell = GameCtrl.I.CreateGameObjectFromPrefab(namePrefix, template, ToWorld(pos), usePool: false)!;
        GameCtrl.I.CreateGameObjectFromPrefab("", prefab, Vector3.Zero, usePool: false)!.SetParent(shell);
        return shell;
    }

    /// <summary>Player 2 wears the fighter's own second look, or else everybody's.</summary>
    public static void updateFighterMaterial(BaseFighter fighter, bool is2P)
    {
        FighterModel model = GlobalModel.I.fighterModel;
        Material? own = is2P ? (fighter.assetSprite?.param as FighterAssetParam)?.Material2P : null;
        fighter.OrginalMaterial = own ?? (is2P ? model.P2Material : model.defaultMaterial);
        if (fighter.assetSprite?.spriteRenderer is FigureRenderer figure) figure.UsesSecondColours = is2P;
    }

    /// <summary>Whether a fighter wears the second player's look.</summary>
    public static bool Wears2P(BaseFighter fighter) => fighter.assetSprite?.spriteRenderer is FigureRenderer { UsesSecondColours: true };

    public static MapMain? createMap(MapAssetParam? param)
    {
        if (param == null) return Missing<MapMain>("MapAssetParam is null!");
        if (param.prefab == null) return Missing<MapMain>($"MapAssetParam[{param.mapName}] prefab is null!");
        MapMain? map = GameCtrl.I.CreateGameObjectFromPrefab("", GlobalModel.I.mapModel.mapTemplate, Vector3.Zero, usePool: false)?.GetOrAdd<MapMain>();
        map?.init(param);
        return map;
    }

    /// <summary>A helper of one owner. Each owner uses only its own again.</summary>
    public static FighterEffectMain? createFighterEffect(FighterEffectParam? av, IGameSprite owner, Fix64Vector2 pos)
    {
        if (av == null) return Missing<FighterEffectMain>("FighterEffectParam is null!");
        if (av.prefab == null) return Missing<FighterEffectMain>($"FighterEffectParam[{av}] prefab is null!");
        FighterEffectMain helper = Helper(owner.getUUID(), GlobalModel.I.fighterModel.fighterEffectTemplate, av.prefab, pos);
        if (av.sameAsOwnerMaterial && owner.OrginalMaterial is { } material) helper.OrginalMaterial = material;
        return Place(helper, owner, pos);
    }

    /// <summary>An assist of one side. Each side uses only its own again: the other's shots may still fly.</summary>
    public static FighterEffectMain? createFighterFZ(FZAssetParam? fp, IGameSprite owner, Fix64Vector2 pos)
    {
        if (fp == null) return Missing<FighterEffectMain>("FZAssetParam is null!");
        if (fp.prefab == null) return Missing<FighterEffectMain>($"FZAssetParam[{fp}] prefab is null!");
        FighterEffectMain assist = Helper(AssistKeepers[owner.getTeam()?.id == TEAMID.P2 ? 1 : 0], GlobalModel.I.fZModel.fzTemplate, fp.prefab, pos);
        updateFighterMaterial(assist, is2P: false);
        return Place(assist, owner, pos);
    }

    /// <summary>Makes a fighter's helpers before they are called: two, because one may be called while the last still leaves.</summary>
    public static void PrepareFighterEffect(FighterEffectParam? av, IGameSprite owner)
    {
        if (av?.prefab == null) return;
        GameCtrl.I.poolManager.Open(owner.getUUID(), av.prefab);
        for (int i = 0; i < 2; i++) Newcomers.Prepare(av.prefab, static prefab => New(GlobalModel.I.fighterModel.fighterEffectTemplate, prefab, default), most: 4);
    }

    /// <summary>Makes an assist before it is called for the first time.</summary>
    public static void PrepareFighterFZ(FZAssetParam fp)
    {
        if (fp.prefab == null) return;
        foreach (string side in AssistKeepers) GameCtrl.I.poolManager.Open(side, fp.prefab);
        Newcomers.Prepare(fp.prefab, static prefab => New(GlobalModel.I.fZModel.fzTemplate, prefab, default), most: 2);
    }

    /// <summary>A bullet at its offset from the owner, along the owner's facing.</summary>
    public static BulletMain? createBullet(BulletEventParam? bulletParam, GameMap<HitTag, HitVO> hitVOMap, IGameSprite owner, Fix64Vector2 pos)
    {
        if (bulletParam == null) return Missing<BulletMain>("bulletParam is null!");
        if (bulletParam.prefab == null) return Missing<BulletMain>("bulletParam.prefab is null!");
        Fix64Vector2 offset = Offset(bulletParam);
        var place = new Fix64Vector2(pos.X + offset.X * owner.GetDir(), pos.Y + offset.Y);
        SceneObject made = GameCtrl.I.poolManager.Spawn(bulletParam.prefab, ToWorld(place));
        if (EffectCtrl.I?.bulletContainer is { } container) made.SetParent(container);
        BulletMain bullet = made.GetOrAdd<BulletMain>();
        bullet.setOwner(owner);
        bullet.Init(hitVOMap, bulletParam);
        bullet.SetPos(place);
        return bullet;
    }

    /// <summary>The object of an effect; nothing for one that shows none.</summary>
    public static EffectMain? createEffect(EffectRunType effectRunType, EffectParam? effectParam, Vector3 position, int direct, IGameSprite? target = null)
    {
        if (effectParam == null) return Missing<EffectMain>("effectParam is null!");
        if ((direct == -1 ? effectParam.prefabFlip ?? effectParam.prefab : effectParam.prefab) is not { } prefab) return null;
        Vector3 place = effectRunType == EffectRunType.BACKGROUND ? Vector3.Zero : position;
        SceneObject made = GameCtrl.I.poolManager.Spawn(prefab, place, EffectConst.GetPrefixByEffectRunType(effectRunType));
        EffectMain effect = made.GetOrAdd<EffectMain>();
        effect.Init(effectRunType, effectParam, direct);
        effect.target = target;
        return effect;
    }

    private static FighterMain NewFighter(Template prefab, Fix64Vector2 pos)
    {
        FighterMain fighter = createGameObjectByTemplate("", GlobalModel.I.fighterModel.fighterTemplate, prefab, pos).GetOrAdd<FighterMain>();
        fighter.Init();
        GameCacheUtil.CacheFighterPrefabs(fighter);
        return fighter;
    }

    /// <summary>Makes whom a fighter can turn into before it does.</summary>
    private static void PrepareForms(FighterAssetParam av)
    {
        foreach (FighterAssetParam? form in new[] { av.zelTor, av.zelTorW, av.zelTorS })
            Newcomers.Prepare(form?.prefab, static prefab => NewFighter(prefab, default), most: 2);
    }

    /// <param name="keeper">In whose name the pool keeps it.</param>
    private static FighterEffectMain Helper(string keeper, Template shell, Template prefab, Fix64Vector2 pos)
    {
        ScenePool pool = GameCtrl.I.poolManager;
        string key = pool.KeyOf(keeper, prefab);
        if (pool.Spawn(key, ToWorld(pos))?.Get<FighterEffectMain>() is { } idle) return idle;
        FighterEffectMain helper = Newcomers.Call(prefab, ToWorld(pos)) as FighterEffectMain ?? New(shell, prefab, pos);
        pool.Adopt(helper.Owner, key);
        return helper;
    }

    private static FighterEffectMain New(Template shell, Template prefab, Fix64Vector2 pos)
    {
        FighterEffectMain helper = createGameObjectByTemplate("", shell, prefab, pos).GetOrAdd<FighterEffectMain>();
        helper.Init();
        return helper;
    }

    private static FighterEffectMain Place(FighterEffectMain helper, IGameSprite owner, Fix64Vector2 pos)
    {
        helper.setOwner(owner);
        helper.SetDir(owner.GetDir());
        helper.SetPos(pos);
        return helper;
    }

    /// <summary>Both draws of a logic frame give the same part of their ranges.</summary>
    private static Fix64Vector2 Offset(BulletEventParam param)
    {
        var offset = new Fix64Vector2(param.offset);
        if (param.offsetRand.X != 0) offset.X += Fix64Rand.Range(Fix64.Zero, new Fix64(param.offsetRand.X));
        if (param.offsetRand.Y != 0) offset.Y += Fix64Rand.Range(Fix64.Zero, new Fix64(param.offsetRand.Y));
        return offset;
    }

    private static Vector3 ToWorld(Fix64Vector2 pos) => new(pos.ToVector2(), 0);

    private static T? Missing<T>(string text) where T : class
    {
        Log.Error(text);
        return null;
    }
}

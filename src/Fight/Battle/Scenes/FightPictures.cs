using Yearlight.Battle.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Events;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Battle.Scenes;

/// <summary>Brings stage, fighters, assists and effects to the drawing device while the loading screen is on, so that nothing appears late.</summary>
public static class FightPictures
{
    /// <summary>Teams stand in person on the screen before the fight, and are there as soon as it opens.</summary>
    /// <exception cref="BrokenBundleException">Somebody would not be seen.</exception>
    public static Task LoadTeams(FightModeData fight)
    {
        List<Template> everybody = [.. Fighters(fight.playerGroup).Union(Fighters(fight.enemyGroup))];
        return everybody.Count > 2 && GameHost.I.Find<IPictureStore>() is { } store ? Task.WhenAll(everybody.Select(Build).Select(store.Load)) : Task.CompletedTask;
    }

    /// <param name="progress">Hears which part of them is there, 0 to 1.</param>
    /// <exception cref="BrokenBundleException">Somebody or the stage would not be seen. Effects may be missing.</exception>
    public static async Task Load(FightModeData fight, Action<float>? progress = null)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        List<Template> own = Fighters(fight.playerGroup), others = Fighters(fight.enemyGroup);
        Template?[] around = [fight.map?.prefab, fight.playerGroup.assister?.prefab, fight.enemyGroup.assister?.prefab];
        List<SceneObject> bodies = [.. own.Union(others).Concat(around).OfType<Template>().Select(Build), .. own.Intersect(others).Select(InSecondColours)];
        Template?[] played = [EffectCtrl.DEFINE?.energyExplode?.prefab, .. Effects(), .. bodies.SelectMany(Shots)];
        List<Template> effects = [.. played.OfType<Template>().Distinct()];
        int loaded = 0;
        Task seen = Task.WhenAll(bodies.Select(Show));
        await Task.WhenAny(Task.WhenAll(effects.Select(Build).Select(Show)));
        await seen;

        // Where that took long, what is seen first may have made room for what came last.
        List<SceneObject> first = Pair(fight.playerGroup.GetFighter(0), fight.enemyGroup.GetFighter(0));
        if (fight.map?.prefab is { } stage) first.Add(stage.Build());
        await Task.WhenAll(first.Select(store.Load));

        async Task Show(SceneObject one)
        {
            await store.Load(one);
            progress?.Invoke(++loaded / (float)(bodies.Count + effects.Count));
        }
    }

    /// <summary>The two who fight next: whoever has waited long may have made room for others.</summary>
    public static void LoadNext(FightModeData fight)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        foreach (SceneObject fighter in Pair(fight.playerGroup.GetNextFighter(), fight.enemyGroup.GetNextFighter())) store.Load(fighter);
    }

    /// <summary>Whom a fighter turns into, while it still performs the change.</summary>
    public static void LoadForm(FighterAssetParam form, bool inSecondColours)
    {
        if (GameHost.I.Find<IPictureStore>() is { } store && form.prefab is { } body) store.Load(inSecondColours ? InSecondColours(body) : body.Build());
    }

    private static IEnumerable<Template?> Effects() =>
        EffectCtrl.DEFINE?.All().SelectMany(static entry => new[] { entry.Effect?.prefab, entry.Effect?.prefabFlip }).Distinct() ?? [];

    /// <summary>What a fighter fires and plays in its moves.</summary>
    private static IEnumerable<Template?> Shots(SceneObject fighter)
    {
        if (fighter.Find<FighterEventSysManager>()?.model is not { } model) return [];
        BulletEventParam[] bullets = [.. model.GetParams<BulletEventParam>()];
        return
        [
            .. bullets.SelectMany(static bullet => new[] { bullet.prefab, bullet.prefabFlip }),
            .. bullets.SelectMany(static bullet => new[] { bullet.fireEffect, bullet.hitEffect, bullet.lastHitEffect })
                .Concat(model.GetParams<EffectEventParam>().Select(static played => played.effect)).Select(static effect => effect?.prefab),
        ];
    }

    private static SceneObject Build(Template template) => template.Build();

    private static List<Template> Fighters(FighterGoupVO side) =>
        [.. (side.GetAllFighters() ?? []).OfType<FighterAssetParam>().Select(fighter => fighter.prefab).OfType<Template>()];

    /// <summary>Two who meet, or one of them where there is no other.</summary>
    private static List<SceneObject> Pair(FighterAssetParam? own, FighterAssetParam? other)
    {
        List<SceneObject> pair = [];
        if (own?.prefab is { } one) pair.Add(one.Build());
        if (other?.prefab is { } another) pair.Add(another == own?.prefab ? InSecondColours(another) : another.Build());
        return pair;
    }

    /// <summary>As the second of two equal fighters.</summary>
    private static SceneObject InSecondColours(Template fighter)
    {
        SceneObject copy = fighter.Build();
        foreach (FigureRenderer figure in copy.GetAll<FigureRenderer>(inactiveToo: true)) figure.UsesSecondColours = true;
        return copy;
    }
}

using Yearlight.Engine.Run;
using Yearlight.Fighters.Data;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Battle.Scenes;

/// <summary>Brings the stage and the fighters to the drawing device while the loading screen is on, so that nobody appears late.</summary>
public static class FightPictures
{
    public static async Task Load(FightModeData fight)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        List<Template> own = Fighters(fight.playerGroup), others = Fighters(fight.enemyGroup);
        List<SceneObject> shown = [.. own.Union(others).Select(fighter => fighter.Build()), .. own.Intersect(others).Select(InSecondColours)];
        if (fight.map?.prefab is { } stage) shown.Add(stage.Build());
        await Task.WhenAll(shown.Select(store.Load));
    }

    /// <summary>The two who fight next: whoever has waited long may have made room for others.</summary>
    public static void LoadNext(FightModeData fight)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        Template? own = fight.playerGroup.GetNextFighter()?.prefab, other = fight.enemyGroup.GetNextFighter()?.prefab;
        if (own != null) _ = store.Load(own.Build());
        if (other != null) _ = store.Load(own == other ? InSecondColours(other) : other.Build());
    }

    /// <summary>Whom a fighter turns into, while it still performs the change.</summary>
    public static void LoadForm(FighterAssetParam form, bool inSecondColours)
    {
        if (GameHost.I.Find<IPictureStore>() is { } store && form.prefab is { } body) store.Load(inSecondColours ? InSecondColours(body) : body.Build());
    }

    private static List<Template> Fighters(FighterGoupVO side) =>
        [.. (side.GetAllFighters() ?? []).OfType<FighterAssetParam>().Select(fighter => fighter.prefab).OfType<Template>()];

    /// <summary>As the second of two equal fighters.</summary>
    private static SceneObject InSecondColours(Template fighter)
    {
        SceneObject copy = fighter.Build();
        foreach (FigureRenderer figure in copy.GetAll<FigureRenderer>(inactiveToo: true)) figure.UsesSecondColours = true;
        return copy;
    }
}

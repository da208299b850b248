using Yearlight.Battle.View;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Bullets;
using Yearlight.Platform.Drawing.Films;

namespace Yearlight.Fighters.Loading;

/// <summary>Shots, made of the films in the bundles of those who fire them.</summary>
public static class BulletTemplates
{
    private static readonly FighterFile.ShotFile Usual = new() { scale = new Vector2(0.8f, 0.5f) };

    /// <summary>The films that belong to nobody.</summary>
    private static readonly Lazy<FilmSheet?> Shared = new(static () => Bundles.Find("effects") is { } films ? FilmSheet.Load(films) : null);

    /// <summary>The shot of a name such as "raskel/bolt", or nothing. The film is the fighter's own, or one that everybody uses.</summary>
    public static Template? Find(string name)
    {
        if (name.Split('/') is not [var fighter, var film] || !Bundles.Exists(fighter) || Bundles.Find(fighter) is not { } bundle
            || (FilmSheet.Load(bundle)[film] ?? Shared.Value?[film]) is not { } look) return null;
        FighterFile.ShotFile shot = bundle.Get<FighterFile>("definition")?.bullets.GetValueOrDefault(film) ?? Usual;
        return Make(film, new FighterPlan.Box(shot.pos, shot.scale, shot.rotation), shot.removeHold, () => new FilmRenderer(look));
    }

    /// <summary>A shot with a box to hit with, and something to look at.</summary>
    public static Template Make(string name, FighterPlan.Box box, float removeHold, Func<Component>? look) => new(name, () =>
    {
        var area = new BulletArea();
        var drawn = new SceneObject("look");
        if (look != null) drawn.Add(look());
        if (FloorDust.Films.Contains(name)) drawn.Add(new FloorDust());
        var shot = new SceneObject(name, new BulletMain { bullet = drawn, bulletArea = area, removeHold = removeHold });
        shot.AddChild(drawn);
        shot.AddChild(box.ToObject("area", area));
        return shot;
    });
}

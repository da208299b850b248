using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Drawing.Films;

namespace Yearlight.Battle.Templates;

/// <summary>Lets data files name effects, flashes, backgrounds and stages.</summary>
public static class FightTemplates
{
    /// <summary>Once at start-up, after <see cref="GameAssets.Install"/>.</summary>
    public static void Install()
    {
        Lazy<EffectTemplates> effects = new(static () => new EffectTemplates(
            Bundles.Find("effects") is { } films ? FilmSheet.Load(films) : null, Bundles.Find("backdrops"),
            Bundles.Find("gamedata")?.Get<Dictionary<string, ComposedEffect>>("composedEffects") ?? []));
        AssetIds.Provide(StageOf);
        AssetIds.Provide<Template>(id => effects.Value.Find(id));
    }

    /// <summary>Takes the camera's phases from the game's data.</summary>
    public static void LoadGameData() => CameraCtrl.CAMERA_CONFIG = ResourceManager.getGameDataFromAB<CameraConfig>("CameraConfig");

    /// <summary>A stage is named by its id, which is also that of its bundle.</summary>
    private static Template? StageOf(string id) =>
        !id.Contains('/') && Bundles.Exists(id) && Bundles.Find(id) is { } bundle && bundle.Get<TextAsset>("stage") != null ? StageTemplate.Of(bundle) : null;
}

using Yearlight.Battle.View.Volumes;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Drawing.Stages;

namespace Yearlight.Battle.Stage;

/// <summary>Builds the drawn stage of a bundle: painted layers in four groups, places, platforms and lamps.</summary>
public static class StageTemplate
{
    /// <summary>A stage by its id, which is also that of its bundle; nothing when that holds none.</summary>
    public static Template? Find(string id) =>
        !id.Contains('/') && Bundles.Exists(id) && Bundles.Find(id) is { } bundle && bundle.Get<TextAsset>("stage") != null ? Of(bundle) : null;

    /// <summary>The stage that a bundle holds: `stage` for its picture and `map` for the rest.</summary>
    public static Template Of(Bundle bundle) => Of(StageSheet.Load(bundle), bundle.Get<MapFile>("map") ?? new MapFile());

    public static Template Of(StageSheet sheet, MapFile map) => new(sheet.Id, () => Build(sheet, map));

    /// <summary>A stage without picture, for fights that nobody watches.</summary>
    public static Template Bare(string id, MapFile map) => new(id, () => Build(null, map));

    private static SceneObject Build(StageSheet? sheet, MapFile map)
    {
        SceneObject root = new("stage"), front = Group(root, "front"), main = Group(root, "main"), back = Group(root, "back"), bg = Group(root, "bg");
        List<SceneObject> layers = sheet == null ? [] : [.. sheet.Build()];
        foreach (SceneObject layer in layers) AddLayer(layer, layer.Transform.LocalPosition.Z, front, back, bg);
        SceneObject platforms = Group(root, "platforms");          // apart: effects hide the other groups, and nobody may fall then
        foreach (MapFile.Platform platform in map.platforms) platforms.AddChild(PlatformAt(platform));
        SceneObject lights = Group(root, "lights");
        lights.ActiveSelf = false;
        foreach (MapFile.Lamp lamp in map.lamps) lights.AddChild(LampAt(lamp));
        SceneObject volumes = Group(root, "volumes");
        foreach (MapFile.Veil veil in map.volumes) volumes.AddChild(new SceneObject("volume", VeilOf(veil)));
        root.Add(new MapAssetSprite
        {
            mapAssetPosition = Places(root, map),
            mainLightColor = map.light * (sheet?.Light.Tint ?? Colour.White),
            front = front,
            main = main,
            back = back,
            bg = bg,
            effectLights = lights,
            volumes = volumes,
            animates = layers.FindAll(static layer => layer.Get<StageAirRenderer>() != null),
            Light = sheet?.Light ?? new StageLight(),
        });
        return root;
    }

    /// <summary>A layer lies before the fighters, behind them, or so far away that it hardly moves.</summary>
    private static void AddLayer(SceneObject layer, float z, SceneObject front, SceneObject back, SceneObject bg)
    {
        const float farAway = 45;
        (SceneObject group, string name) = z < 0 ? (front, "map_front") : z < farAway ? (back, "map_back") : (bg, "map_bg");
        layer.Get<SceneRenderer>()?.IsLit = false;                 // its light is painted; only who fights on it needs tinting
        layer.Layer = Math.Max(0, GameHost.I.World.Layers.Number(name));
        group.AddChild(layer);
    }

    private static MapAssetPosition Places(SceneObject root, MapFile map)
    {
        SceneObject places = Group(root, "places");
        Transform Mark(float x, float y)
        {
            SceneObject marker = Group(places, "marker");
            marker.Transform.LocalPosition = new Vector3(x, y, 0);
            return marker.Transform;
        }

        return places.Add(new MapAssetPosition
        {
            P1Pos = Mark(map.player1.X, map.player1.Y),
            P2Pos = Mark(map.player2.X, map.player2.Y),
            enemyPoses = map.enemies.ConvertAll(place => Mark(place.X, place.Y)),
            MapLeft = Mark(map.left, 0),
            MapRight = Mark(map.right, 0),
            MapFloor = Mark(0, map.floor),
            MapBottom = Mark(0, map.bottom),
            MapTop = Mark(0, map.top),
            FloorL = map.floorLeft is { } floorLeft ? Mark(floorLeft, 0) : null,
            FloorR = map.floorRight is { } floorRight ? Mark(floorRight, 0) : null,
        });
    }

    private static SceneObject PlatformAt(MapFile.Platform data)
    {
        SceneObject platform = new("platform", new BoxCollider2D { Size = new Vector2(data.width, 0.1f) });
        platform.Transform.LocalPosition = new Vector3(data.x, data.y, 0);
        platform.Layer = GameHost.I.World.Layers.Number("map_ban");
        return platform;
    }

    private static PostVolume VeilOf(MapFile.Veil data) =>
        new() { Profile = new VolumeEffectDefine { type = data.type }.MakeProfile(), Weight = data.strength, OnlyStage = true };

    private static SceneObject LampAt(MapFile.Lamp data)
    {
        SceneObject lamp = new("lamp", new Light { Radius = data.radius, Colour = data.colour, Intensity = data.intensity });
        lamp.Transform.LocalPosition = new Vector3(data.x, data.y, 0);
        return lamp;
    }

    private static SceneObject Group(SceneObject parent, string name) => parent.AddChild(new SceneObject(name));
}

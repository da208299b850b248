using Yearlight.Battle.View.Particles;
using Yearlight.Core.Physics;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.Stage;

/// <summary>The stage of a fight: its marked places, the bounds that hold the fighters in, its platforms and its picture.</summary>
public sealed class MapMain : Component
{
    /// <summary>Fighters keep this far away from the walls.</summary>
    private static readonly Fix64 WallGap = (Fix64)0.1f;

    private ParticleSysRender? _particleSysRender;
    private List<PostVolume> _volumes = [];

    /// <summary>The record that the stage was built from.</summary>
    public MapAssetParam? Param { get; private set; }

    /// <summary>The drawn stage.</summary>
    public MapAssetSprite? mapSprite { get; private set; }

    public MapPositionVO mapPosition { get; private set; } = new();

    /// <summary>Where fighters can be.</summary>
    public Rectangle PlayerBound { get; } = new(-20f, 25f, 30f, 0f);

    public Fix64Vector2 p1Pos => mapPosition.P1Pos;
    public Fix64Vector2 p2Pos => mapPosition.P2Pos;
    public Fix64 left => mapPosition.WallLeft;
    public Fix64 right => mapPosition.WallRight;
    public Fix64 bottom => mapPosition.BottomY;
    public Fix64 mapFloorY => mapPosition.FloorY;

    public void init(MapAssetParam param)
    {
        Param = param;
        SceneObject drawn = GameCtrl.I.CreateGameObjectFromPrefab("", param.prefab, Vector3.Zero, usePool: false)
            ?? throw new InvalidDataException($"The stage \"{param.mapName}\" has no picture.");
        drawn.SetParent(Owner);
        if (drawn.Get<MapMain>() != null) Log.Error("MapAssetParam不需要定义MapMain !!!");
        mapSprite = drawn.Get<MapAssetSprite>()
            ?? throw new InvalidDataException($"The picture of the stage \"{param.mapName}\" carries no MapAssetSprite.");
        mapPosition = mapSprite.mapAssetPosition.getPositions();
        SetPlayerBound();
        mapSprite.Init();
        _particleSysRender = new ParticleSysRender(drawn);
        _volumes = drawn.GetAll<PostVolume>();
        InitPlatforms();
    }

    /// <summary>Starting places: player 1, player 2, then the others.</summary>
    public List<Fix64Vector2> GetAllFighterPoses() => [p1Pos, p2Pos, .. mapPosition.EnemyPoses ?? []];

    /// <summary>What is drawn on an object layer, each object once.</summary>
    public List<Transform> GetMapItemsByLayer(string layerName)
    {
        int layer = GameHost.I.World.Layers.Number(layerName);
        List<Transform> items = [];
        foreach (SceneRenderer renderer in Owner.GetAll<SceneRenderer>())
            if (renderer.Owner.Layer == layer && !items.Contains(renderer.Transform)) items.Add(renderer.Transform);
        return items;
    }

    /// <summary>Makes a body of every platform.</summary>
    public void InitPlatforms()
    {
        foreach (BoxCollider2D box in Owner.GetAll<BoxCollider2D>())
            if (box.Owner.Layer == PhysicsManager.Instance.platformLayer) box.Owner.GetOrAdd<MapBan>().Init();
    }

    protected override void DisplayFrame()
    {
        float scale = (float)GameUtils.getGameTimeScale();
        _particleSysRender?.SetTimeScale(scale);
        foreach (PostVolume volume in _volumes) volume.Speed = scale;
    }

    private void SetPlayerBound()
    {
        Fix64 floorLeft = mapPosition.FloorL != Fix64.Zero ? mapPosition.FloorL : left;
        Fix64 floorRight = mapPosition.FloorR != Fix64.Zero ? mapPosition.FloorR : right;
        PlayerBound.init(floorLeft + WallGap, floorRight - WallGap, mapPosition.TopY, mapFloorY);
    }
}

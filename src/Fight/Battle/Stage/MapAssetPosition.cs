namespace Yearlight.Battle.Stage;

/// <summary>The objects that mark a stage's places. They are never seen.</summary>
public sealed class MapAssetPosition : Component
{
    public Transform? P1Pos { get; init; }
    public Transform? P2Pos { get; init; }
    public List<Transform> enemyPoses { get; init; } = [];
    public Transform? MapLeft { get; init; }
    public Transform? MapRight { get; init; }
    public Transform? MapFloor { get; init; }
    public Transform? MapBottom { get; init; }

    /// <summary>Both or none.</summary>
    public Transform? FloorL { get; init; }
    public Transform? FloorR { get; init; }

    public Transform? MapTop { get; init; }

    protected override void Created() => Owner.ActiveSelf = false;

    /// <exception cref="InvalidDataException">The stage lacks a place that every stage needs.</exception>
    public MapPositionVO getPositions()
    {
        MapPositionVO places = new()
        {
            P1Pos = Place(P1Pos, nameof(P1Pos)),
            P2Pos = Place(P2Pos, nameof(P2Pos)),
            WallLeft = Place(MapLeft, nameof(MapLeft)).X,
            WallRight = Place(MapRight, nameof(MapRight)).X,
            BottomY = Place(MapBottom, nameof(MapBottom)).Y,
            FloorY = Place(MapFloor, nameof(MapFloor)).Y,
        };
        if (FloorL != null && FloorR != null) (places.FloorL, places.FloorR) = (Place(FloorL, "").X, Place(FloorR, "").X);
        if (MapTop != null) places.TopY = Place(MapTop, "").Y;
        if (enemyPoses.Count > 0) places.EnemyPoses = enemyPoses.ConvertAll(marker => Place(marker, ""));
        return places;
    }

    private Fix64Vector2 Place(Transform? marker, string name)
    {
        if (marker == null) throw new InvalidDataException($"The stage \"{Owner.Parent?.Name}\" marks no {name}: add it to its map.json.");
        Vector3 place = Transform.LocalPosition + marker.LocalPosition;
        return new Fix64Vector2(place.X, place.Y);
    }
}

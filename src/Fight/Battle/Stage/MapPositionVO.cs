namespace Yearlight.Battle.Stage;

/// <summary>The marked places of a stage in fixed-point numbers.</summary>
public sealed class MapPositionVO
{
    public Fix64Vector2 P1Pos;
    public Fix64Vector2 P2Pos;

    /// <summary>Further starting places; absent when the stage marks none.</summary>
    public List<Fix64Vector2>? EnemyPoses;

    public Fix64 WallLeft;
    public Fix64 WallRight;

    /// <summary>Ends of the floor, where it is narrower than the walls; 0 for none.</summary>
    public Fix64 FloorL;
    public Fix64 FloorR;

    public Fix64 FloorY;
    public Fix64 BottomY;
    public Fix64 TopY = new(30);
}

namespace Yearlight.Spare.Battle;

/// <summary>An unseen wall on a large map that lets nobody through in one direction while its condition holds.</summary>
public sealed class MapAirWall : Component
{
    public enum RefuseDir
    {
        Left = 1,
        Right = 2,
        Up = 3,
        Down = 4,
    }

    public enum RefuseCondition
    {
        Boss = 1,
    }

    public RefuseDir crossDir { get; set; }
    public RefuseCondition refuseCondition { get; set; }
    public BoxCollider2D? collider { get; set; }
}

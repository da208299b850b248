namespace Yearlight.Spare.Battle;

/// <summary>A way from one large map to another.</summary>
public sealed class MapCrosser : Component
{
    public enum CrossDir
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 3,
        Down = 4,
    }

    public CrossDir crossDir { get; set; }
    public CustomChecker overrideHoldTime { get; set; }
    public string toMapId { get; set; } = "";
    public string toMapPosId { get; set; } = "";
    public BoxCollider2D? collider { get; set; }
}

namespace Yearlight.Spare.Battle;

/// <summary>A place of rest on a large map, and what it allows.</summary>
public sealed class MapSaveStation : Component
{
    public string stationId { get; set; } = "";
    public string stationName { get; set; } = "";
    public bool allowSave { get; set; } = true;
    public bool allowEquip { get; set; } = true;
    public bool allowFly { get; set; } = true;
    public bool allowShop { get; set; } = true;
    public BoxCollider2D? collider { get; set; }
}

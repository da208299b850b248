namespace Yearlight.Spare.Fighters;

/// <summary>A fired thing in plain numbers.</summary>
public sealed class FighterFireData
{
    public string id { get; set; } = "";
    public string prefab { get; set; } = "";
    public float startX { get; set; }
    public float addX { get; set; }
    public float maxX { get; set; }
    public float hitX { get; set; }
    public float startY { get; set; }
    public float addY { get; set; }
    public float maxY { get; set; }
    public float hitY { get; set; }
    public float offsetX { get; set; }
    public float offsetY { get; set; }
    public float rotation { get; set; }
    public float holdTime { get; set; }
    public int hits { get; set; }
}

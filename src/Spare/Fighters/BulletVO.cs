using Yearlight.Fighters;

namespace Yearlight.Spare.Fighters;

/// <summary>A shot in plain numbers.</summary>
public sealed class BulletVO
{
    public string id { get; set; } = "";
    public IGameSprite? owner { get; set; }
    public float speedX { get; set; } = 1;
    public float addX { get; set; }
    public float maxX { get; set; }
    public float hitX { get; set; }
    public float speedY { get; set; }
    public float addY { get; set; }
    public float maxY { get; set; }
    public float hitY { get; set; }
    public int hits { get; set; } = 1;
}

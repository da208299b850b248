namespace Yearlight.Spare.Fighters;

/// <summary>An attack in plain numbers.</summary>
public sealed class DefineActionVO
{
    public string id { get; set; } = "";
    public int hurtType { get; set; }
    public int power { get; set; }
    public bool isBreakDef { get; set; }
    public float hitx { get; set; }
    public float hity { get; set; }
    public int hitType { get; set; }
    public int hurtTime { get; set; }
}

namespace Yearlight.Data.Fighters;

/// <summary>A further form of a fighter on its selection card.</summary>
public sealed class FighterStateVO
{
    public FighterStateVO() { }

    public FighterStateVO(string name, string fighterId)
    {
        this.name = name;
        this.fighterId = fighterId;
    }

    public string name { get; set; } = "";

    /// <summary>The definition that this form stands for.</summary>
    public string fighterId { get; set; } = "";

    public int sort { get; set; }

    /// <summary>Taken already: it cannot be confirmed.</summary>
    public bool selected { get; set; }
}

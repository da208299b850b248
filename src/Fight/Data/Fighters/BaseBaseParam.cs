namespace Yearlight.Data.Fighters;

/// <summary>What every definition has that menus list: fighters, assists and stages.</summary>
public abstract class BaseBaseParam
{
    /// <summary>The key used by selections and saves.</summary>
    public string id { get; set; } = "";

    public bool isInSelectList { get; set; }

    /// <summary>Place in the selection screens, smallest first.</summary>
    public int sort { get; set; }

    public override string ToString() => id;
}

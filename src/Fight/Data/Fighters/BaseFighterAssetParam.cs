namespace Yearlight.Data.Fighters;

/// <summary>What a fight needs of anything that fights.</summary>
public abstract class BaseFighterAssetParam
{
    /// <summary>The name under which data files refer to the record.</summary>
    public string id { get; set; } = "";

    /// <summary>The object with its clips, areas and events.</summary>
    public Template? prefab { get; set; }

    /// <summary>Body weight: the lighter one is pushed further.</summary>
    public int heavy { get; set; } = 1;

    public override string ToString() => id;
}

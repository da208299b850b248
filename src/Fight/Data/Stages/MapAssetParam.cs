namespace Yearlight.Data.Stages;

/// <summary>What a fight needs of a stage.</summary>
public sealed class MapAssetParam
{
    public string mapName { get; set; } = "";

    /// <summary>The drawn stage with its positions.</summary>
    public Template? prefab { get; set; }

    public SoundClip? BGM { get; set; }

    /// <summary>A copy of the definition it was loaded for.</summary>
    public MapBaseParam? BaseData { get; set; }
}

using System.Text.Json.Serialization;
using Yearlight.Data.Effects;

namespace Yearlight.Data.Fighters;

/// <summary>What a fight needs of a fighter.</summary>
public sealed class FighterAssetParam : BaseFighterAssetParam
{
    /// <summary>The definition it was loaded for; set while a fight has it.</summary>
    [JsonIgnore]
    public FighterBaseParam? BaseData { get; set; }

    public Colour defaultTrailColor { get; set; }
    public ShadowTailType defaultTailType { get; set; }

    /// <summary>Worn by player 2 when both sides chose this fighter.</summary>
    public Material? Material2P { get; set; }

    /// <summary>The fighter it transforms into, also with up and with down held.</summary>
    public FighterAssetParam? zelTor { get; set; }
    public FighterAssetParam? zelTorW { get; set; }
    public FighterAssetParam? zelTorS { get; set; }

    /// <summary>All of these that there are.</summary>
    [JsonIgnore]
    public IEnumerable<FighterAssetParam> Forms => new[] { zelTor, zelTorW, zelTorS }.OfType<FighterAssetParam>();

    public DefenseType defenseType { get; set; } = DefenseType.Swoard;
    public int jumpPower { get; set; } = 15;
    public float speed { get; set; } = 10;
    public FighterActionParamConfig actionParamConfig { get; set; } = new();
    public List<SoundClip> hurtVoices { get; set; } = [];
    public List<SoundClip> dieVoices { get; set; } = [];

    /// <summary>The fighter's own music; without any, that of its people plays.</summary>
    public List<SoundClip> BGM { get; set; } = [];
}

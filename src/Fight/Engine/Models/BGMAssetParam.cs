using Yearlight.Data.Fighters;

namespace Yearlight.Engine.Models;

/// <summary>A piece of music with its sound.</summary>
public sealed class BGMAssetParam : BaseFighterAssetParam
{
    public string bgmName { get; set; } = "";
    public SoundClip? audio { get; set; }
}

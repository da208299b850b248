namespace Yearlight.Engine.Models;

/// <summary>One piece of music.</summary>
public sealed class BGMConfigVO
{
    public string id { get; set; } = "";

    /// <summary>Below the folder of built-in music.</summary>
    public string audioClipPath { get; set; } = "";
    public float volume { get; set; } = 1;
}

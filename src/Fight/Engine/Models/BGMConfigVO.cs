namespace Yearlight.Engine.Models;

/// <summary>One piece of music.</summary>
public sealed class BGMConfigVO
{
    public string id { get; set; } = "";

    /// <summary>Below the folder of built-in music.</summary>
    public string audioClipPath { get; set; } = "";

    /// <summary>For tools: music plays as loud as the settings say.</summary>
    public float volume { get; set; } = 1;
}

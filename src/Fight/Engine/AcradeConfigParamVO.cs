namespace Yearlight.Engine;

/// <summary>How strong the enemy side of an arcade mission is.</summary>
public sealed class AcradeConfigParamVO
{
    public int fighterCount { get; set; } = 1;

    /// <summary>Share of the usual hit points.</summary>
    public float hpPercent { get; set; } = 1;

    public float atkPercent { get; set; } = 1;
}

namespace Yearlight.Data.Fighters;

/// <summary>A fighter's own limits in the air and what its super moves cost.</summary>
public sealed class FighterActionParamConfig
{
    public int maxAirHitTimes { get; set; } = 1;
    public int maxAirDashTimes { get; set; } = 1;
    public int maxAirJumpTimes { get; set; } = 1;

    /// <summary>Seconds between two air attacks; 0 for none.</summary>
    public float airHitCD { get; set; }

    public int needBishaQi { get; set; } = 100;
    public int needBishaUPQi { get; set; } = 100;
    public int needBishaAIRQi { get; set; } = 100;
    public int needBSUPERQi { get; set; } = 300;

    public FighterActionParamConfig Clone() => (FighterActionParamConfig)MemberwiseClone();
}

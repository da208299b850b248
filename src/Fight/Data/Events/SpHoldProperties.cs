namespace Yearlight.Data.Events;

/// <summary>What a special state holds on the fighter.</summary>
[Flags]
public enum SpHoldProperties
{
    None = 0,
    Cross = 2,
    CrossAirGround = 4,
    UnApplyG = 8,
    UnHurt = 16,

    /// <summary>Only catches land.</summary>
    UnHurtButCache = 32,
    SteelBody = 64,
    SuperSteelBody = 128,
}

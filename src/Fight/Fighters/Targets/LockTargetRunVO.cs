using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Targets;

/// <summary>A running hold, and how the held one was before.</summary>
public readonly struct LockTargetRunVO(LockTargetVO param, BaseFighter target)
{
    public LockTargetVO param { get; } = param;

    public BaseFighter target { get; } = target;

    /// <summary>Whether he falls by nature: just now another enemy may hold or throw him, and he would float for ever.</summary>
    public bool orgApplyG { get; } = target.defaultApplyG;

    public bool orgCross { get; } = target.isCross;

    /// <summary>The held fighter while it takes part in the fight.</summary>
    public BaseFighter? getCurTarget() => target is { Exists: true, IsActive: true } ? target : null;
}

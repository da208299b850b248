namespace Yearlight.Data.Events;

/// <summary>Arms the fighter's hit area, or a bullet.</summary>
public sealed class HitEventParam : HitEventBaseParam
{
    /// <summary>Whole hits for the first or the last strike on a target; each tag once.</summary>
    public List<HitEventParamSP> specialHitList { get; set; } = [];
}

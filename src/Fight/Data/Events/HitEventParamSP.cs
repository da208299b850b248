using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>The hit that takes the main one's place for the first or the last strike.</summary>
public sealed class HitEventParamSP : HitEventBaseParam
{
    public HitTag tag { get; set; }
}

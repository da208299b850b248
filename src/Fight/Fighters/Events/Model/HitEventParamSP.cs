using Yearlight.Fighters.Data;

namespace Yearlight.Fighters.Events.Model;

/// <summary>The hit that takes the main one's place for the first or the last strike.</summary>
public sealed class HitEventParamSP : HitEventBaseParam
{
    public HitTag tag { get; set; }
}

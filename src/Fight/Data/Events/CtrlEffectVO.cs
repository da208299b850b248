namespace Yearlight.Data.Events;

/// <summary>What running helpers are told.</summary>
public sealed class CtrlEffectVO
{
    /// <summary>Number or name of the frame they jump to.</summary>
    public string gotoFrame { get; set; } = "";
}

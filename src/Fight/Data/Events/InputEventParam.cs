namespace Yearlight.Data.Events;

/// <summary>Waits until held keys are let go.</summary>
public sealed class InputEventParam : BaseEventParam
{
    public FighterHoldInputType checkHoldKey { get; set; }
    public DoActionVO? unHoldAction { get; set; }
}

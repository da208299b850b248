namespace Yearlight.Engine.Events;

/// <summary>Values shown by screens that may change at any time.</summary>
public enum UIEventType
{
    EXP_UPDATE = 0,
    GHOST_UPDATE = 1,
    JEWEL_UPDATE = 2,
    TRY_TICKET_UPDATE = 3,
    OL_ENERGY_UPDATE = 4,
    SETTING_UPDATE = 5,
}

namespace Yearlight.Battle.View;

/// <summary>The special words of a fight.</summary>
public enum SpWordType
{
    BREAK_DEFENSE = 0,
    COUNTER = 1,
    JUST_DEFENSE = 2,
}

namespace Yearlight.Battle.View;

/// <summary>Words that flash up on a fighter's side.</summary>
public enum SpWordType
{
    BREAK_DEFENSE = 0,
    COUNTER = 1,
    JUST_DEFENSE = 2,
}

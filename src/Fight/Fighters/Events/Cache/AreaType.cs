namespace Yearlight.Fighters.Events.Cache;

/// <summary>Which of a fighter's boxes a clip moves.</summary>
public enum AreaType
{
    UNKNOWN = 0,
    HIT = 1,
    CHECK = 2,
    AIM = 3,
    BODY = 4,
}

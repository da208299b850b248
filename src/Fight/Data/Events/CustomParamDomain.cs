namespace Yearlight.Data.Events;

/// <summary>Whose variable or value is meant.</summary>
public enum CustomParamDomain
{
    SELF = 0,
    OWNER = 1,
    TARGET = 2,
    SELF_TEAM = 3,
    TARGET_TEAM = 4,
    GLOBAL = 5,
}

namespace Yearlight.Data.Events;

/// <summary>What the earlier test of a fighter's values looks at.</summary>
public enum PropertySetType
{
    Custom = 0,
    Hp = 1,
    Qi = 2,
    Energy = 3,
    Ghost = 4,
    Obsolete = 5,
}

namespace Yearlight.Engine.Events;

/// <summary>What can happen to a fighter.</summary>
public enum FighterEventType
{
    NONE = 0,

    /// <summary>With the hit points lost, an int.</summary>
    LOSE_HP = 1,

    /// <summary>Its hit points ran out.</summary>
    DIE = 2,

    /// <summary>It fell and stays down.</summary>
    DEAD = 3,

    UPDATE_HITS = 4,

    /// <summary>It called its assist.</summary>
    FUZHU = 5,

    HURT_BREAK = 6,

    /// <summary>Another one takes its place: the new fighter.</summary>
    SWITCH_FIGHTER = 7,

    REVIVE = 8,
}

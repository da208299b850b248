namespace Yearlight.Data.Events;

/// <summary>What an event does with a buff.</summary>
public enum FighterBuffAction
{
    Unset = 0,
    Add = 1,
    Remove = 2,
}

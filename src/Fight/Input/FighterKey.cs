namespace Yearlight.Input;

/// <summary>The keys of a player, in the order that key states, hold masks and online frames use.</summary>
public enum FighterKey
{
    W,
    S,
    A,
    D,
    J,
    K,
    L,
    U,
    I,
    O,
    P,
}

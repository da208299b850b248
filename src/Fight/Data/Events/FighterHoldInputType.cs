namespace Yearlight.Data.Events;

/// <summary>Keys whose holding an event may wait for.</summary>
[Flags]
public enum FighterHoldInputType
{
    UNSET = 0,
    End = 1,
    W = 2,
    S = 4,
    A = 8,
    D = 16,
    J = 32,
    K = 64,
    L = 128,
    U = 256,
    I = 512,
    O = 1024,
}

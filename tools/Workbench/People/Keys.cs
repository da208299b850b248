using Yearlight.Input;

namespace Yearlight.Workbench.People;

/// <summary>Keys held together, as a fight takes them.</summary>
[Flags]
internal enum Keys : short
{
    None = 0,
    W = 1 << FighterKey.W,
    S = 1 << FighterKey.S,
    A = 1 << FighterKey.A,
    D = 1 << FighterKey.D,
    J = 1 << FighterKey.J,
    K = 1 << FighterKey.K,
    L = 1 << FighterKey.L,
    U = 1 << FighterKey.U,
    I = 1 << FighterKey.I,
    Ways = W | S | A | D,
}

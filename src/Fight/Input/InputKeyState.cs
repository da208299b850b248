namespace Yearlight.Input;

/// <summary>The eleven keys of a player, each true while it is held.</summary>
public record struct InputKeyState
{
    public bool W, S, A, D, J, K, L, U, I, O, P;

    public void Reset() => this = default;
}

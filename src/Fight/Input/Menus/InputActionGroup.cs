using Yearlight.Platform.Input;

namespace Yearlight.Input.Menus;

/// <summary>The actions of one map, by key; one that the map lacks is absent.</summary>
public sealed class InputActionGroup
{
    public InputActionMap? actionMap { get; private set; }

    public InputAction? W { get; private set; }
    public InputAction? S { get; private set; }
    public InputAction? A { get; private set; }
    public InputAction? D { get; private set; }
    public InputAction? J { get; private set; }
    public InputAction? K { get; private set; }
    public InputAction? L { get; private set; }
    public InputAction? U { get; private set; }
    public InputAction? I { get; private set; }
    public InputAction? O { get; private set; }
    public InputAction? P { get; private set; }
    public InputAction? Esc { get; private set; }

    /// <summary>Finds the actions and switches the map on.</summary>
    public void Init(InputActionMap? inputActions)
    {
        actionMap = inputActions;
        (W, S, A, D) = (Find("W"), Find("S"), Find("A"), Find("D"));
        (J, K, L, U) = (Find("J"), Find("K"), Find("L"), Find("U"));
        (I, O, P, Esc) = (Find("I"), Find("O"), Find("P"), Find("Esc"));
        inputActions?.IsEnabled = true;
    }

    public void Destroy() => actionMap = null;

    private InputAction? Find(string name) => actionMap?.Find(name);
}

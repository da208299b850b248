using System.Numerics;

namespace Yearlight.Platform.Ui;

public partial class UiNode
{
    private Action? _clicked;
    private Action? _entered;

    /// <summary>Pressed and released on the node. A node with a listener takes the pointer.</summary>
    public event Action? Clicked
    {
        add => Listen(ref _clicked, value);
        remove => _clicked -= value;
    }

    /// <summary>The pointer came onto the node.</summary>
    public event Action? PointerEntered
    {
        add => Listen(ref _entered, value);
        remove => _entered -= value;
    }

    /// <summary>Whether the pointer meets the node itself; it covers what lies behind.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Off: the pointer passes through the node and everything below it.</summary>
    public bool InputEnabled { get; set; } = true;

    /// <summary>Whether a pull at the node, or at something in it, is for this node.</summary>
    internal virtual bool TakesDrag => false;

    internal virtual bool TakesWheel => false;

    /// <summary>Does what a click does.</summary>
    public void Click() => OnClicked();

    /// <summary>The node on which the pointer lies: the foremost one that takes it.</summary>
    internal UiNode? Pick(Vector2 place)
    {
        if (!ActiveSelf || !InputEnabled || (Clips && !Covers(place))) return null;
        for (int i = _children.Count - 1; i >= 0; i--)
            if (_children[i].Pick(place) is { } hit) return hit;
        return TakesPointer && Covers(place) ? this : null;
    }

    /// <summary>Whether children show only inside the node.</summary>
    internal virtual bool Clips => false;

    protected internal virtual void OnEntered() => _entered?.Invoke();

    protected internal virtual void OnLeft() { }

    /// <param name="place">On the canvas, from its middle.</param>
    protected internal virtual void OnPressed(Vector2 place) { }

    protected internal virtual void OnReleased() { }

    protected internal virtual void OnClicked() => _clicked?.Invoke();

    protected internal virtual void OnDragStarted(Vector2 place) { }

    protected internal virtual void OnDragged(Vector2 place, Vector2 moved) { }

    protected internal virtual void OnDragEnded() { }

    protected internal virtual void OnWheel(float notches) { }

    private void Listen(ref Action? listeners, Action? value)
    {
        listeners += value;
        TakesPointer = true;
    }
}

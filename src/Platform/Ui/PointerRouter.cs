using System.Numerics;
using Yearlight.Platform.Input;

namespace Yearlight.Platform.Ui;

/// <summary>Takes the pointer to the node below it: entering, clicks, pulls and the wheel.</summary>
internal sealed class PointerRouter(UiHost host)
{
    /// <summary>A press that moves farther than this many units is a pull, no click.</summary>
    private const float PullDistance = 8;

    private UiNode? _over;
    private UiNode? _pressed;
    private UiNode? _pulled;
    private Vector2 _pressedAt;
    private Vector2 _last;
    private bool _wasMoved;

    public void Route(Pointer? pointer)
    {
        if (pointer == null) return;
        Vector2 place = host.ToCanvas(pointer.Position);
        // A pointer that was never touched does not take the focus from the keys.
        _wasMoved |= pointer.Delta != Vector2.Zero || pointer.Left.WentDown || pointer.Wheel != 0;
        if (!_wasMoved) return;
        if (_pulled is { Exists: false }) _pulled = null;
        if (_pulled == null && (pointer.Delta != Vector2.Zero || pointer.Left.WentDown)) MoveOver(Pick(place));
        if (pointer.Left.WentDown) Press(place);
        if (pointer.Left.IsDown && place != _last) Pull(place);
        if (pointer.Left.WentUp) Release(place);
        if (pointer.Wheel != 0) Outwards(Pick(place), static node => node.TakesWheel)?.OnWheel(pointer.Wheel);
        _last = place;
    }

    private UiNode? Pick(Vector2 place)
    {
        for (int i = host.Canvases.Count - 1; i >= 0; i--)
            if (host.Canvases[i] is { TakesPointer: true } canvas && canvas.Root.Pick(place) is { } hit) return hit;
        return null;
    }

    private void MoveOver(UiNode? node)
    {
        if (node == _over) return;
        UiNode? before = _over;
        _over = node;
        if (before is { Exists: true }) before.OnLeft();
        node?.OnEntered();
    }

    private void Press(Vector2 place)
    {
        (_pressed, _pressedAt) = (_over, place);
        if (host.Typing is { } field && field != _over) host.Typing = null;
        _pressed?.OnPressed(place);
    }

    private void Pull(Vector2 place)
    {
        if (_pulled == null && _pressed is { Exists: true } && Vector2.Distance(place, _pressedAt) > PullDistance
            && Outwards(_pressed, static node => node.TakesDrag) is { } target)
        {
            _pressed.OnReleased();
            (_pulled, _pressed, _last) = (target, null, _pressedAt);
            target.OnDragStarted(_pressedAt);
        }
        _pulled?.OnDragged(place, place - _last);
    }

    private void Release(Vector2 place)
    {
        (UiNode? pressed, UiNode? pulled) = (_pressed, _pulled);
        (_pressed, _pulled) = (null, null);
        pulled?.OnDragEnded();
        if (pressed is not { Exists: true }) return;
        pressed.OnReleased();
        if (Pick(place) == pressed) pressed.OnClicked();
    }

    private static UiNode? Outwards(UiNode? node, Func<UiNode, bool> accepts)
    {
        while (node != null && !accepts(node)) node = node.Parent;
        return node;
    }
}

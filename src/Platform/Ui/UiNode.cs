using System.Numerics;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Ui;

/// <summary>
/// A rectangle of the interface with children, which lie in front of it in their order. Lengths are canvas units, y points up.
/// A node is set up by its constructor; <see cref="Started"/> runs before it is first shown.
/// </summary>
public partial class UiNode : ILifetime
{
    private readonly List<UiNode> _children = [];
    private List<Routine>? _routines;
    private Vector2 _size;
    private bool _wasStarted;

    public string Name { get; set; } = "";

    public UiNode? Parent { get; private set; }

    public IReadOnlyList<UiNode> Children => _children;

    /// <summary>False from the call that destroyed the node.</summary>
    public bool Exists { get; private set; } = true;

    /// <summary>The node's own switch. Off: neither drawn nor called, nor is anything below it.</summary>
    public bool ActiveSelf { get; set; } = true;

    /// <summary>Switched on, as are all its parents, on a canvas that is shown.</summary>
    public bool IsActive => Exists && ActiveSelf && (Parent?.IsActive ?? Canvas is { IsActiveAndEnabled: true });

    /// <summary>The canvas on which the node lies, if any.</summary>
    public Canvas? Canvas => Parent == null ? OwnCanvas : Parent.Canvas;

    /// <summary>The point of the parent's rectangle from which <see cref="Position"/> counts: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Anchor { get; set; } = new(0.5f);

    /// <summary>The point of the own rectangle that lies at the position, and about which the node turns and grows.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Position { get; set; }

    public Vector2 Size
    {
        get => Fills && Parent != null ? Ground : SpansWindow ? _size with { X = UiHost.I.CanvasSize.X } : _size;
        set => _size = value;
    }

    /// <summary>Always as large as the parent.</summary>
    public bool Fills { get; set; }

    /// <summary>Always as wide as the window.</summary>
    public bool SpansWindow { get; set; }

    /// <summary>
    /// Anchor and filling count from the whole window instead of the parent, which lies in its middle.
    /// So a part of a screen keeps to the window's edge, whatever the window's proportions.
    /// </summary>
    public bool IsOnWindow { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>For each axis. A negative width mirrors; letters stay readable.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Multiplies the cover of the node and all below it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>From the parent's pivot to this one's.</summary>
    public Vector2 LocalPosition
    {
        get => Position + AnchorPlace;
        set => Position = value - AnchorPlace;
    }

    /// <summary>The own rectangle, seen from the pivot.</summary>
    public Vector2 Corner => -Pivot * Size;

    internal Canvas? OwnCanvas { get; set; }

    private Vector2 AnchorPlace => Parent == null ? Vector2.Zero : Parent.Corner + Parent.Size / 2 + (Anchor - new Vector2(0.5f)) * Ground;

    /// <summary>What the node is placed on and fills.</summary>
    private Vector2 Ground => IsOnWindow ? UiHost.I.CanvasSize : Parent!.Size;

    /// <summary>Adds a child in front of the others and answers it.</summary>
    public T Add<T>(T child) where T : UiNode
    {
        child.Parent?._children.Remove(child);
        child.Parent = this;
        _children.Add(child);
        return child;
    }

    /// <summary>Adds several children, the last one in front.</summary>
    public void AddAll(params ReadOnlySpan<UiNode> children)
    {
        foreach (UiNode child in children) Add(child);
    }

    /// <summary>Takes the node out of its parent; it can be added again.</summary>
    public void Remove()
    {
        Parent?._children.Remove(this);
        Parent = null;
    }

    /// <summary>Draws the node in front of its siblings.</summary>
    public void MoveToFront() => MoveTo(int.MaxValue);

    /// <summary>Changes the node's place among its siblings; 0 is the rearmost.</summary>
    public void MoveTo(int index)
    {
        if (Parent is not { } parent) return;
        parent._children.Remove(this);
        parent._children.Insert(Math.Clamp(index, 0, parent._children.Count), this);
    }

    public void Destroy()
    {
        if (!Exists) return;
        Remove();
        MarkGone();
    }

    public void DestroyChildren()
    {
        for (int i = _children.Count - 1; i >= 0; i--) _children[i].Destroy();
    }

    /// <summary>The first node of a type below this one, or the node itself.</summary>
    public T? Find<T>(string? name = null) where T : class
    {
        if (this is T match && (name == null || Name == name)) return match;
        foreach (UiNode child in _children)
            if (child.Find<T>(name) is { } found) return found;
        return null;
    }

    /// <summary>All nodes of a type below this one, in drawing order.</summary>
    public List<T> FindAll<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        Collect(found, inactiveToo);
        return found;
    }

    /// <summary>Starts a routine that ends with this node.</summary>
    public Routine Run(System.Collections.IEnumerator steps)
    {
        Routine routine = GameHost.I.Routines.Start(null, steps);
        _routines ??= [];
        _routines.RemoveAll(static known => known.IsDone);
        _routines.Add(routine);
        return routine;
    }

    /// <summary>Calls once after some seconds of display time, unless the node is gone by then.</summary>
    public Routine Delay(float seconds, Action call)
    {
        return Run(Steps());

        System.Collections.IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            call();
        }
    }

    /// <summary>Before the node is first shown, when everything about it has been set.</summary>
    protected virtual void Started() { }

    /// <summary>Each display frame in which the node is active.</summary>
    protected virtual void DisplayFrame() { }

    /// <summary>At the end of a frame: places children whose places follow from each other.</summary>
    protected virtual void Arrange() { }

    /// <summary>Draws what the node itself shows; its children follow.</summary>
    protected virtual void Paint(UiPainter painter) { }

    /// <summary>Draws over the children.</summary>
    protected virtual void PaintOver(UiPainter painter) { }

    protected virtual void Destroyed() { }

    /// <summary>Calls the frame's hooks of the node and all below it.</summary>
    internal void RunFrame()
    {
        if (!ActiveSelf) return;
        Guard(static node => node.StartOnce());
        Guard(static node => node.DisplayFrame());
        for (int i = 0; i < _children.Count; i++) _children[i].RunFrame();
    }

    /// <summary>What appeared during the frame starts before it is drawn.</summary>
    internal void Settle()
    {
        if (!ActiveSelf) return;
        Guard(static node => node.StartOnce());
        Arrange();
        for (int i = 0; i < _children.Count; i++) _children[i].Settle();
    }

    internal void Draw(UiPainter painter)
    {
        if (!ActiveSelf || Alpha <= 0) return;
        (Matrix3x2 place, float alpha) = (painter.Place, painter.Alpha);
        painter.Place = Local * place;
        painter.Alpha = alpha * Alpha;
        Paint(painter);
        for (int i = 0; i < _children.Count; i++) _children[i].Draw(painter);
        PaintOver(painter);
        painter.Place = place;
        painter.Alpha = alpha;
    }

    private void StartOnce()
    {
        if (_wasStarted) return;
        _wasStarted = true;
        Started();
    }

    private void Guard(Action<UiNode> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception failure)
        {
            Log.Error($"{this}: {failure}");
        }
    }

    private void MarkGone()
    {
        Exists = false;
        if (_routines != null)
            foreach (Routine routine in _routines) routine.Stop();
        Guard(static node => node.Destroyed());
        for (int i = _children.Count - 1; i >= 0; i--) _children[i].MarkGone();
    }

    private void Collect<T>(List<T> found, bool inactiveToo) where T : class
    {
        if (!inactiveToo && !ActiveSelf) return;
        if (this is T match) found.Add(match);
        foreach (UiNode child in _children) child.Collect(found, inactiveToo);
    }

    public override string ToString() => Name.Length > 0 ? $"{GetType().Name} \"{Name}\"" : GetType().Name;
}

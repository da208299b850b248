using System.Numerics;
using Yearlight.Platform.Tweening;

namespace Yearlight.Platform.Ui;

/// <summary>Panels side by side, of which one is shown. A pull or a call moves to another one, which snaps into place.</summary>
public class SnapPanel : ClipBox
{
    private const float SnapTime = 0.25f;

    private Tween? _snapping;

    public SnapPanel()
    {
        Content = Add(new UiNode { Name = "content", Fills = true });
        TakesPointer = true;
    }

    /// <summary>Another panel has come into place.</summary>
    public event Action? PanelChanged;

    public event Action? DragStarted;

    public event Action? DragEnded;

    /// <summary>Its children are the panels, from left to right.</summary>
    public UiNode Content { get; }

    public int PanelCount => Content.Children.Count;

    /// <summary>The panel that is in place.</summary>
    public int CurrentPanel { get; private set; }

    /// <summary>The panel that the view moves to, or has reached.</summary>
    public int TargetPanel { get; private set; }

    internal override bool TakesDrag => true;

    public void GoTo(int panel)
    {
        TargetPanel = Math.Clamp(panel, 0, Math.Max(0, PanelCount - 1));
        _snapping?.Kill();
        _snapping = Content.MoveXTo(-TargetPanel * Size.X, SnapTime).With(Ease.OutCubic).OnEnd(Arrive);
    }

    /// <summary>Shows a panel without moving to it, as after the panels were changed.</summary>
    public void Rebuild(int panel = 0)
    {
        _snapping?.Kill();
        CurrentPanel = TargetPanel = Math.Clamp(panel, 0, Math.Max(0, PanelCount - 1));
        Content.Position = new Vector2(-TargetPanel * Size.X, 0);
        Arrange();
    }

    protected override void Arrange()
    {
        for (int i = 0; i < Content.Children.Count; i++)
            Content.Children[i].Position = new Vector2(i * Size.X, 0);
    }

    protected internal override void OnDragStarted(Vector2 place)
    {
        _snapping?.Kill();
        DragStarted?.Invoke();
    }

    protected internal override void OnDragged(Vector2 place, Vector2 moved) => Content.Position += new Vector2(moved.X, 0);

    protected internal override void OnDragEnded()
    {
        float moved = Content.Position.X + TargetPanel * Size.X;
        DragEnded?.Invoke();
        GoTo(TargetPanel - (MathF.Abs(moved) > Size.X * 0.15f ? MathF.Sign(moved) : 0));
    }

    private void Arrive()
    {
        if (CurrentPanel == TargetPanel) return;
        CurrentPanel = TargetPanel;
        PanelChanged?.Invoke();
    }
}

using System.Numerics;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>A window onto a larger content, which is pulled or turned by the wheel. Both are centred on each other at rest.</summary>
public class ScrollView : ClipBox
{
    private const float WheelStep = 60, Overhang = 2000;

    private Vector2 _shown;

    public ScrollView()
    {
        Content = Add(new UiNode { Name = "content" });
        TakesPointer = true;
    }

    /// <summary>The visible part has changed.</summary>
    public event Action? Scrolled;

    /// <summary>Its size decides how far the view goes.</summary>
    public UiNode Content { get; }

    public bool ScrollsAcross { get; set; }

    public bool ScrollsUp { get; set; } = true;

    /// <summary>1 shows the upper end, 0 the lower one.</summary>
    public float VerticalPosition
    {
        get => Room.Y > 0 ? Math.Clamp(0.5f - Content.Position.Y / Room.Y, 0, 1) : 1;
        set => Content.Position = Content.Position with { Y = (0.5f - value) * Room.Y };
    }

    /// <summary>0 shows the left end, 1 the right one.</summary>
    public float HorizontalPosition
    {
        get => Room.X > 0 ? Math.Clamp(0.5f - Content.Position.X / Room.X, 0, 1) : 0;
        set => Content.Position = Content.Position with { X = (0.5f - value) * Room.X };
    }

    internal override bool TakesDrag => true;

    internal override bool TakesWheel => true;

    internal override bool Clips => Room != Vector2.Zero;

    /// <summary>Cuts only at the ends between which the content moves: glows may reach over the other edges.</summary>
    protected override Area Window
    {
        get
        {
            Vector2 beyond = new(Room.X > 0 ? 0 : Overhang, Room.Y > 0 ? 0 : Overhang), size = Size + beyond * 2;
            return new Area(Corner.X - beyond.X, Corner.Y - beyond.Y, size.X, size.Y);
        }
    }

    /// <summary>By how much the content is larger.</summary>
    private Vector2 Room => Vector2.Max(Vector2.Zero, Content.Size - Size);

    /// <summary>A view begins at the upper left end of its content.</summary>
    protected override void Started()
    {
        if (Content.Position == Vector2.Zero) (HorizontalPosition, VerticalPosition) = (0, 1);
    }

    protected override void DisplayFrame()
    {
        if (_shown == Content.Position) return;
        _shown = Content.Position;
        Scrolled?.Invoke();
    }

    protected internal override void OnDragged(Vector2 place, Vector2 moved) => Move(moved);

    protected internal override void OnWheel(float notches) =>
        Move(ScrollsUp ? new Vector2(0, -notches * WheelStep) : new Vector2(notches * WheelStep, 0));

    private void Move(Vector2 by)
    {
        Vector2 at = Content.Position + by * new Vector2(ScrollsAcross ? 1 : 0, ScrollsUp ? 1 : 0), half = Room / 2;
        Content.Position = Vector2.Clamp(at, -half, half);
    }
}

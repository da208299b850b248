namespace Yearlight.Input.Touch;

/// <summary>A square control on the touch screen, which the player may move, resize and fade.</summary>
public abstract class TouchControl : UiNode
{
    /// <param name="corner">The point of the screen to which the control belongs: (0, 0) lower left, (1, 1) upper right.</param>
    protected TouchControl(Vector2 corner) => Anchor = corner;

    /// <summary>The smallest and the largest side.</summary>
    public virtual Vector2 CustomSizeRange => new(50, 300);

    public virtual float CustomSize
    {
        get => Size.X;
        set => Size = new Vector2(value);
    }

    /// <summary>From the control's corner; at the lower right one it counts leftwards.</summary>
    public Vector2 anchorOffet
    {
        get => IsAtLowerRight ? new Vector2(-Position.X, Position.Y) : Position;
        set => Position = IsAtLowerRight ? new Vector2(-value.X, value.Y) : value;
    }

    public float CustomAlpha
    {
        get => Alpha;
        set => Alpha = value;
    }

    public bool IsAtLowerRight => Anchor == new Vector2(1, 0);

    /// <summary>Where a place of the canvas lies, from the control's middle; nothing when it lies beside it.</summary>
    protected Vector2? Within(Vector2 place)
    {
        Vector2 inside = FromCanvas(place);
        return MathF.Abs(inside.X) <= Size.X / 2 && MathF.Abs(inside.Y) <= Size.Y / 2 ? inside : null;
    }

    /// <summary>Takes the fingers of a new frame.</summary>
    internal abstract void Update(Fingers fingers);

    /// <summary>Lets go of all fingers.</summary>
    internal abstract void Release();
}

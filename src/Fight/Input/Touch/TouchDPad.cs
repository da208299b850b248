namespace Yearlight.Input.Touch;

/// <summary>
/// A cross of three by three cells. With two axes only the side cells count; with four, corners press both directions,
/// the sideways one the less readily the farther the finger lies from the middle row.
/// </summary>
public class TouchDPad : TouchStick
{
    public TouchDPad(Vector2 corner) : base(corner)
    {
        Add(new Image("touch-pad").Filling());
        Add(new TouchPadExtend(this));
    }

    /// <summary>Corner cells press two directions at once.</summary>
    public bool HasFourAxes { get; set; }

    /// <summary>By how much the sideways zones give way for each unit beyond the middle row.</summary>
    public float AxisVDisRatio { get; set; } = 1.5f;

    public sealed override Vector2 GetTouchDirection(Vector2 inside)
    {
        float cell = Size.X / 6;                  // half a cell
        float edge = Math.Abs(inside.Y) > cell ? EdgeBeyondMiddleRow(cell, Math.Abs(inside.Y) - cell) : cell;
        float x = inside.X < -edge ? -1 : inside.X > edge ? 1 : 0;
        float y = inside.Y < -cell ? -1 : inside.Y > cell ? 1 : 0;
        if (HasFourAxes) return new Vector2(x, y);
        return new Vector2(Math.Abs(inside.Y) < cell ? x : 0, Math.Abs(inside.X) < cell ? y : 0);
    }

    /// <summary>Where the sideways zones begin above and below the middle row.</summary>
    protected virtual float EdgeBeyondMiddleRow(float halfCell, float beyond) => halfCell + AxisVDisRatio * beyond;
}

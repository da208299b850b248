namespace Yearlight.Input.Touch;

/// <summary>A knob that follows the finger; eight directions.</summary>
public sealed class TouchJoystick : TouchStick
{
    private const float StillPart = 0.25f, Diagonal = 0.3827f;     // the sine of half an eighth of a turn

    private readonly Image _knob;

    public TouchJoystick(Vector2 corner) : base(corner)
    {
        Add(new Image("touch-stick").Filling());
        _knob = Add(new Image("touch-knob"));
    }

    public override Vector2 GetTouchDirection(Vector2 inside)
    {
        float reach = Size.X / 2, length = inside.Length();
        _knob.Position = length <= reach / 2 ? inside : inside * (reach / 2 / length);
        if (length < reach * StillPart) return Vector2.Zero;
        Vector2 way = inside / length;
        return new Vector2(Math.Abs(way.X) > Diagonal ? MathF.Sign(way.X) : 0, Math.Abs(way.Y) > Diagonal ? MathF.Sign(way.Y) : 0);
    }

    internal override void Release()
    {
        base.Release();
        _knob.Position = Vector2.Zero;
    }

    protected override void Arrange() => _knob.Size = Size * 0.42f;
}

using System.Numerics;

namespace Yearlight.Platform.Ui;

/// <summary>A value between two ends, set by pulling or clicking.</summary>
public class Slider : UiNode
{
    private readonly Image _filling;
    private readonly Image _knob;
    private float _value;

    public Slider(float min = 0, float max = 1, float value = 0)
    {
        (Min, Max) = (min, max);
        _value = Math.Clamp(value, min, max);
        Size = Theme.Current.Piece("slider").Size;
        Add(new Image("slider").Filling());
        _filling = Add(new Image("slider-fill").Filling());
        _knob = Add(new Image("slider-knob"));
        TakesPointer = true;
    }

    /// <summary>Raised by each change, whether the player or the game made it.</summary>
    public event Action<float>? Changed;

    public float Min { get; set; }

    public float Max { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, Min, Max);
            if (_value == value) return;
            _value = value;
            Changed?.Invoke(value);
        }
    }

    internal override bool TakesDrag => true;

    protected override void Arrange()
    {
        float width = Size.X, part = Max > Min ? (_value - Min) / (Max - Min) : 0;
        _filling.Part = part <= 0 ? 0 : MathF.Max(26 / width, part);
        _knob.Position = new Vector2((part - 0.5f) * (width - 10), 0);
    }

    protected internal override void OnPressed(Vector2 place) => Set(place);

    protected internal override void OnDragged(Vector2 place, Vector2 moved) => Set(place);

    private void Set(Vector2 place) => Value = float.Lerp(Min, Max, Math.Clamp((FromCanvas(place).X - Corner.X) / Size.X, 0, 1));
}

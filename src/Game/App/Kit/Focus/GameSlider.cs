namespace Yearlight.App.Kit.Focus;

/// <summary>A slider that keys move in steps.</summary>
public sealed class GameSlider(float min = 0, float max = 1, float value = 0) : Slider(min, max, value)
{
    private const float Nearly = 0.001f;

    public float step { get; set; } = 0.2f;

    public void NextStep()
    {
        if (Value < Max) Value = Value + step > Max - Nearly ? Max : Value + step;
    }

    public void PrevStep()
    {
        if (Value > Min) Value = Value - step < Min + Nearly ? Min : Value - step;
    }
}

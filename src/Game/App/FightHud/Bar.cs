namespace Yearlight.App.FightHud;

/// <summary>A filling that keeps one end in place and its slanted ends in shape.</summary>
public sealed class Bar : Image
{
    private readonly float _full;

    /// <param name="fixedEnd">0 keeps the left end, 1 the right one.</param>
    public Bar(string piece, float x, float y, float full, float height, float fixedEnd = 0) : base(piece)
    {
        _full = full;
        this.Around(fixedEnd, 0.5f).At(x, y, full, height);
    }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = value;
            IsShown = value > 0;
            Size = Size with { X = _full * Math.Clamp(value, 0, 1) };
        }
    } = 1;
}

namespace Yearlight.Data.Bindings;

/// <summary>A whole layout of the controls on the touch screen.</summary>
public sealed class ScreenInputSetParam
{
    public TouchArrowType arrowType { get; set; }
    public ScreenInputSetVO arrowSet { get; set; } = new();
    public ScreenInputSetVO joystickSet { get; set; } = new();
    public ScreenInputSetVO paueSet { get; set; } = new();
    public ScreenInputSetVO attckSet { get; set; } = new();
    public ScreenInputSetVO jumpSet { get; set; } = new();
    public ScreenInputSetVO dashSet { get; set; } = new();
    public ScreenInputSetVO skillSet { get; set; } = new();
    public ScreenInputSetVO bishaSet { get; set; } = new();
    public ScreenInputSetVO specialSet { get; set; } = new();
    public ScreenInputSetVO zeltorSet { get; set; } = new();

    /// <summary>The player has saved it.</summary>
    public bool Enable { get; set; }
}

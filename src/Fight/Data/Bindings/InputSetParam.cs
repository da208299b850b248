namespace Yearlight.Data.Bindings;

/// <summary>All bindings of one player.</summary>
public sealed class InputSetParam
{
    public InputSetVO keySet { get; set; } = new();
    public JoyInputSetVO joySet { get; set; } = new();
}

using Yearlight.Input;

namespace Yearlight.Engine.Models;

/// <summary>The bindings that a player starts with.</summary>
public sealed class DefaultConfigModel
{
    public InputSetVO P1InputKeySet { get; set; } = new();
    public InputSetVO P2InputKeySet { get; set; } = new();
    public JoyInputSetVO GamePadSet { get; set; } = new();
}

using Yearlight.Data.Bindings;
using Yearlight.Input.Bindings;

namespace Yearlight.Engine.Models;

/// <summary>The bindings that a player starts with.</summary>
public sealed class DefaultConfigModel
{
    public InputSetVO P1InputKeySet { get; set; } = DefaultBindings.Player1;
    public InputSetVO P2InputKeySet { get; set; } = DefaultBindings.Player2;
    public JoyInputSetVO GamePadSet { get; set; } = DefaultBindings.Pad;
}

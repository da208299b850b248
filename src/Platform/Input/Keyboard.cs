using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

public sealed class Keyboard(Clock clock) : InputDevice(clock, "Keyboard", KeyNames.All)
{
    public Control this[Key key] => Controls[(int)key];

    public bool Ctrl => this[Key.LeftCtrl].IsDown || this[Key.RightCtrl].IsDown;
}

using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Sources;

/// <summary>A player's part of the keyboard.</summary>
public sealed class KeyboardInput : DeviceInput
{
    public KeyboardInput(int playerIndex) : base(KeyRules.Keyboard, ActionMaps.OfKeys(playerIndex)) => FindActions();

    public override bool Skip()
    {
        bool attack = IsHeldAnyway(FighterKey.J);
        return attack || GameHost.I.Get<IDevices>().Keyboard[Key.Escape].WentDown;
    }

    protected override void Report(InputNSManager manager) => manager.OnKeyboardInput();
}

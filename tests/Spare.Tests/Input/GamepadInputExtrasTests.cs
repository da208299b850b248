using Yearlight.Fixtures;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;

namespace Yearlight.Spare.Input;

public sealed class GamepadInputExtrasTests : InputFixture
{
    [Fact]
    public void A_pad_bound_by_hand_is_found_again_by_the_next_fight_until_it_is_reset()
    {
        Devices.PlugIn();
        InputActionMap map = Manager.getInputActionMap("P1_PAD")!;
        InputBinding attack = map.Find("J")!.Bindings[0];
        attack.OverridePath = "<Gamepad>/buttonNorth";
        GamepadInput.SaveBindings(1);
        map.RemoveOverrides();
        _ = new GamepadInput(1);
        Assert.Equal("<Gamepad>/buttonNorth", attack.OverridePath);

        GamepadInput.ResetBindings(1);
        _ = new GamepadInput(1);
        Assert.Null(attack.OverridePath);
    }
}

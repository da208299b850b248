using Yearlight.App.Kit;
using Yearlight.Input;
using Yearlight.Input.Sources;

namespace Yearlight.Modes;

/// <summary>What a person at this machine steers a fighter with. The first source in a group that answers is heard.</summary>
public static class PlayerInputs
{
    public static IInput GetP1Input()
    {
        InputGroup group = new();
        if (GlobalUI.I is { } ui) group.AddInput(ui.screenTouchInput);
        group.AddInput(new KeyboardInput(1));
        group.AddInput(new GamepadInput(1));
        return group;
    }

    public static IInput GetP2Input()
    {
        InputGroup group = new();
        group.AddInput(new KeyboardInput(2));
        group.AddInput(new GamepadInput(2));
        return group;
    }
}

using Yearlight.Data.Bindings;
using Yearlight.Input;
using Yearlight.Input.Bindings;
using Yearlight.Input.Sources;
using Yearlight.Input.Touch;
using Yearlight.Platform.Input;

namespace Yearlight.Spare.Input;

/// <summary>Plain questions to the sources of a fighter's keys, apart from the rules by which keys become moves.</summary>
public static class SourceExtras
{
    extension(DeviceInput source)
    {
        public bool special() => source.IsHeld(FighterKey.O);
    }

    extension(GamepadInput pad)
    {
        public bool isLeft() => pad.IsHeld(FighterKey.A);

        public bool isRight() => pad.IsHeld(FighterKey.D);

        public bool isUp() => pad.IsHeld(FighterKey.W);

        public bool isDown() => pad.IsHeld(FighterKey.S);
    }

    extension(InputNsUtil)
    {
        /// <summary>All keys of an action as the player reads them.</summary>
        public static string GetInputName(InputAction? action) =>
            InputNsUtil.GetInputName(action == null ? null : string.Join(';', action.Bindings.Select(static binding => binding.EffectivePath)));
    }

    extension(ScreenTouchInput touch)
    {
        /// <summary>Changes nothing: fingers need no keys.</summary>
        public void UpdateJoySet(InputSetVO keys) { }

        /// <summary>A pad is plugged in, so nobody needs the controls on the screen.</summary>
        public static bool isUsingGamepad() => GameHost.I.Get<IDevices>().Pads.Count > 0;
    }
}

using Yearlight.Input.Bindings;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;
using Yearlight.Platform.Storage;

namespace Yearlight.Spare.Input;

/// <summary>Pads that are bound apart from the settings.</summary>
public static class GamepadInputExtras
{
    private static KeyValueStore Store => GameHost.I.Get<KeyValueStore>();

    extension(GamepadInput)
    {
        /// <summary>Keeps how a player's pad is bound now; his next fight takes it over.</summary>
        public static void SaveBindings(int playerIndex)
        {
            if (MapOf(playerIndex) is not { } map) return;
            Store.Set(GamepadInput.BindingsKey(playerIndex), map.SaveOverrides());
            Store.Flush();
        }

        /// <summary>The usual bindings again, also in later fights.</summary>
        public static void ResetBindings(int playerIndex)
        {
            MapOf(playerIndex)?.RemoveOverrides();
            Store.Delete(GamepadInput.BindingsKey(playerIndex));
            Store.Flush();
        }
    }

    private static InputActionMap? MapOf(int playerIndex) => InputNSManager.I?.getInputActionMap($"P{playerIndex}_PAD");
}

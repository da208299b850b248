using Yearlight.Platform.Input;

namespace Yearlight.Ui.Debugging;

/// <summary>Four keys for pages on which something is tried: A, D, W and S, whatever the player has bound.</summary>
public sealed class UITester : UiNode
{
    public event Action? onLeft, onRight, onUp, onDown;

    protected override void DisplayFrame()
    {
        Keyboard keys = GameHost.I.Get<IDevices>().Keyboard;
        if (keys[Key.A].WentDown) onLeft?.Invoke();
        if (keys[Key.D].WentDown) onRight?.Invoke();
        if (keys[Key.W].WentDown) onUp?.Invoke();
        if (keys[Key.S].WentDown) onDown?.Invoke();
    }
}

using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Headless;

/// <summary>Devices that a script operates. What it does counts from the next display frame on.</summary>
public sealed class ScriptedDevices(Clock clock) : DeviceSet(clock)
{
    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (Key key in keys) Keyboard[key].Feed(true);
    }

    public void Release(params ReadOnlySpan<Key> keys)
    {
        foreach (Key key in keys) Keyboard[key].Feed(false);
    }

    /// <summary>Presses and lets go within one display frame.</summary>
    public void Tap(Key key)
    {
        Press(key);
        Release(key);
    }

    public Pad PlugIn(string name = "Test pad")
    {
        var pad = new Pad(Clock, name);
        Connect(pad);
        return pad;
    }

    /// <summary>The same pad is back.</summary>
    public void PlugIn(Pad pad) => Connect(pad);

    public void PullOut(Pad pad) => Disconnect(pad);
}

using Yearlight.Platform.Input;

namespace Yearlight.App;

/// <summary>A pad whose buttons are pressed one by one.</summary>
public sealed class ScriptedPad(Pad pad, Action<int> runFrames)
{
    public void Press(params ReadOnlySpan<string> buttons)
    {
        foreach (string button in buttons)
        {
            pad.Find(button)!.Feed(true);
            runFrames(2);
            pad.Find(button)!.Feed(false);
            runFrames(2);
        }
    }
}

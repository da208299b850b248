using System.Collections;
using Yearlight.Platform.Loop;

namespace Yearlight.Spare.Debugging;

/// <summary>Says in the log how fast frames come, as long as it lives.</summary>
public sealed class Main : Component
{
    private const int Greetings = 10;

    protected override void Created()
    {
        for (int i = 0; i < Greetings; i++) Log.Info("test code");
        GameHost.I.Routines.Start(Owner, TellFrameRate());
    }

    private static IEnumerator TellFrameRate()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            Log.Warning($"{Math.Round(1 / GameHost.I.Clock.DisplayDelta)}");
            yield return Wait.Seconds(0.5);
        }
    }
}

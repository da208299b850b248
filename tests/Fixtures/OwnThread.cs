using Yearlight.Platform;
using Yearlight.Platform.Loop;

namespace Yearlight.Fixtures;

/// <summary>
/// Lets what a test starts go on in the frames of its game, as for players, and not beside them on other threads. Only within a test:
/// a runner that knew of it before would wait for answers that arrive after the last frame.
/// </summary>
public static class OwnThread
{
    public static void Take(GameHost host)
    {
        if (SynchronizationContext.Current is not (null or MainThread)) host.MainThread.Install();
    }
}

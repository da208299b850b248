using System.Diagnostics;

namespace Yearlight.App.Kit.Overlays;

/// <summary>How many frames a second are drawn.</summary>
public sealed class FPSText() : Text("FPS: 0", "tag", "mist")
{
    private static readonly TimeSpan UpdateTime = TimeSpan.FromSeconds(0.2);

    private long _lastUpdateShowTime = Stopwatch.GetTimestamp();
    private int _frames;

    protected override void DisplayFrame()
    {
        _frames++;
        TimeSpan passed = Stopwatch.GetElapsedTime(_lastUpdateShowTime);
        if (passed < UpdateTime) return;
        Content = $"FPS: {(int)(_frames / passed.TotalSeconds)}";
        (_frames, _lastUpdateShowTime) = (0, Stopwatch.GetTimestamp());
    }
}

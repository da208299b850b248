using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Tweening;

/// <summary>All running movements of a game, in the order in which they were started.</summary>
public sealed class TweenRunner
{
    private readonly List<Tween> _running = [];
    private readonly Clock _clock;

    private TweenRunner(Clock clock) => _clock = clock;

    internal static TweenRunner Join(GameHost host)
    {
        TweenRunner runner = new(host.Clock);
        host.Loop.StepsDone += runner.Advance;
        host.Provide(runner);
        return runner;
    }

    internal Tween Add(Tween tween)
    {
        _running.Add(tween);
        return tween;
    }

    private void Advance()
    {
        int count = _running.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                _running[i].Advance(_clock.DisplayDelta);
            }
            catch (Exception failure)
            {
                _running[i].Kill();
                Log.Error($"A movement failed and has ended: {failure}");
            }
        }
        _running.RemoveAll(static tween => !tween.IsRunning);
    }
}

using Yearlight.Battle;

namespace Yearlight.Benchmarks.Proof;

/// <summary>Counts the frames that were played, and shows as many of them as are wanted to whoever looks.</summary>
internal sealed class FrameCounter(int wanted = 0, Action<GameCtrl>? look = null)
{
    public int Count { get; private set; }

    public void OnPlayed()
    {
        if (Count++ < wanted) look?.Invoke(GameCtrl.I);
    }
}

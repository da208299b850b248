using Yearlight.Battle;

namespace Yearlight.Proof;

/// <summary>Counts the frames that were played, and tells whoever looks at them.</summary>
internal sealed class FrameCounter(Action<GameCtrl>? look = null)
{
    public int Count { get; private set; }

    public void OnPlayed()
    {
        Count++;
        look?.Invoke(GameCtrl.I);
    }
}

using Yearlight.Player.Ads;

namespace Yearlight.Player;

/// <summary>Videos that end as written, one after the other.</summary>
public sealed class ScriptedVideos(params bool[] ends) : IRewardVideos
{
    public int Shown { get; private set; }

    public void Show(Action<bool> onEnd) => onEnd(ends[Shown++]);
}

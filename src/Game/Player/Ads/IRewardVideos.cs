namespace Yearlight.Player.Ads;

/// <summary>Videos that pay the player who watches them to the end.</summary>
public interface IRewardVideos
{
    /// <param name="onEnd">Called once, with whether the reward was earned.</param>
    void Show(Action<bool> onEnd);
}

namespace Yearlight.App.Results;

/// <summary>Videos that pay the player something when he watches them. Without an offer by the game there are none.</summary>
public interface IRewardVideos
{
    bool IsActive();

    /// <param name="callback">Whether the video has earned its reward.</param>
    void ShowRewardVideo(Action<bool> callback);
}

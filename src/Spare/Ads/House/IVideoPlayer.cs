namespace Yearlight.Spare.Ads.House;

/// <summary>Plays a video file once, with its sound. The desktop game has none.</summary>
public interface IVideoPlayer
{
    /// <param name="onPrepared">It begins.</param>
    /// <param name="onError">The file cannot be played.</param>
    void Play(string path, Action onPrepared, Action<string> onError);
}

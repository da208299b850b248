namespace Yearlight.Spare.Ads.House;

/// <summary>Plays a video file where the machine can.</summary>
public sealed class RewardVideoAd
{
    public void Show(string videoPath)
    {
        Log.Info("准备播放视频: " + videoPath);
        if (GameHost.I.Find<IVideoPlayer>() is { } player) player.Play(videoPath, static () => Log.Info("视频准备完成，可以播放"), Fail);
        else Fail("no player");
    }

    private static void Fail(string message) => Log.Error("视频播放错误: " + message);
}

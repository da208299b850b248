using Yearlight.Platform;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Player.Ads;
using Yearlight.Spare.Web;

namespace Yearlight.Spare.Ads;

public sealed class WebEditionTests
{
    [Fact]
    public void The_page_hands_over_saves_and_the_end_of_videos()
    {
        using var game = new HeadlessGame();
        var page = new JSInterface();
        var ads = new AdsListener();
        GameHost.I.World.Add(new SceneObject("page", ads, page));
        List<bool> answers = [];
        foreach (string message in (string[])["true", "True"])
        {
            ads.rewardVideoCallBack = result => answers.Add(result.IsEarned);
            page.RewardVideoBack(message);
            game.RunFrames(1);
        }
        foreach (string save in (string[])["""{"player":{"ghost":7}}""", "", "{"])
        {
            ATovoSaver.Waiting = answers.Add;
            page.LoadSaveBack(save);
        }
        Assert.Equal([true, false, true, false, false], answers);
        Assert.Equal(7, ATovoSaver.loadedData?.player?.ghost);
    }
}

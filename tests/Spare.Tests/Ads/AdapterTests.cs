using Yearlight.Player.Ads;
using Yearlight.Spare.Ads.Adapters;

namespace Yearlight.Spare.Ads;

public sealed class AdapterTests
{
    [Fact]
    public void Every_other_edition_answers_every_question()
    {
        foreach (IAd ad in new IAd[] { new PCAd(), new ATovoPCAD(), new ATovoQLMAD(), new DebugAD(), new FendraAd(static () => null, new FendraAd.Ids("", "", "")) })
        {
            int answers = 0;
            ad.Init(_ => answers++);
            ad.ShowRewardVideo(result => answers += result.IsEarned ? 0 : 1);
            ad.ShowOpenScreen(_ => answers++);
            ad.ShowExpressFeed(_ => answers++);
            ad.ShowInterstitial(_ => answers++);
            Assert.Equal(5, answers);
        }
    }
}

namespace Yearlight.Core;

public class ConstantsTests
{
    [Theory]
    [InlineData(0, "00:00"), InlineData(-5, "00:00"), InlineData(59.9, "00:59"), InlineData(3599.9996, "01:00:00"), InlineData(90061, "25:01:01")]
    public void Seconds_become_clock_text(float seconds, string text) => Assert.Equal(text, TimeUtil.formatSec(seconds));

    [Fact]
    public void Unknown_shots_have_no_life()
    {
        Assert.Equal(0, CommonConst.GetBulletLife((CommonConst.BulletLifeSet)7));
        Assert.Equal(99999, CommonConst.GetBulletLife(CommonConst.BulletLifeSet.Invincible));
    }

    [Fact]
    public void A_service_is_made_anew_after_its_end()
    {
        Service first = Service.Instance;
        Assert.Same(first, Service.Instance);
        first.DestroySelf();
        Assert.NotSame(first, Service.Instance);
    }

    private sealed class Service : ServiceModule<Service>;
}

using Yearlight.App.FightHud;
using Yearlight.Core.Numerics;
using Yearlight.Fixtures;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class FightBarTests : IDisposable
{
    private readonly KitFixture _kit = new();
    private readonly HeadlessFight _fight = new();

    [Fact]
    public void A_spent_super_gauge_drains_from_its_last_segment_down()
    {
        Bar[] fronts = Bars(3);
        QiBarRender gauge = new(fronts, Bars(3), new Image("hp-fill"), [new Image("hp-fill"), new Image("hp-fill"), new Image("hp-fill")]);
        _fight.Left.runData.qi = (Fix64)250;
        gauge.setFighter(_fight.Left);
        Assert.Equal([1, 1, 0.5f], fronts.Select(static bar => bar.Value));

        _fight.Left.runData.qi = (Fix64)50;
        for (; fronts[2].Value > 0; gauge.renderQi()) Assert.Equal((1, 1), (fronts[0].Value, fronts[1].Value));
        for (; fronts[1].Value > 0; gauge.renderQi()) Assert.Equal(1, fronts[0].Value);
        Assert.True(gauge.getBarScale(1) > 0);
        for (int i = 0; i < 100; i++) gauge.renderQi();
        Assert.Equal((0.5f, 0.5f), (fronts[0].Value, gauge.getBarScale(0)));
    }

    [Fact]
    public void Lost_life_leaves_the_bar_at_once_and_the_picture_slowly()
    {
        Bar front = Bars(1)[0], back = Bars(1)[0];
        HpBarRender life = new(front, back, new Text(), new Text());
        life.setFighter(_fight.Left);
        _fight.Left.runData.hpPercent = (Fix64)0.5f;
        life.render();
        Assert.InRange(front.Value, 0.98f, 0.9999f);
        Assert.InRange(back.Value, 0.997f, 0.9999f);
        for (int i = 0; i < 60; i++) life.render();
        Assert.Equal(0.5f, front.Value, 2);
        Assert.True(back.Value > 0.8f);
    }

    public void Dispose()
    {
        _fight.Dispose();
        _kit.Dispose();
    }

    private static Bar[] Bars(int count) => [.. Enumerable.Range(0, count).Select(static _ => new Bar("hp-fill", 0, 0, 100, 10))];
}

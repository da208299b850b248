using Yearlight.Platform.Tweening;

namespace Yearlight.Platform.Ui;

public sealed class TweenTests
{
    private readonly GameHost _host = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void Kill_stops_in_silence_and_Complete_arrives_before_it_returns()
    {
        float killed = 0, completed = 0;
        Tween first = Tweens.Run(null, 1, 0, 10, value => killed = value).With(Ease.Linear).OnEnd(() => _calls.Add("killed"));
        Tween second = Tweens.Run(null, 1, 0, 10, value => completed = value).After(5).OnEnd(() => _calls.Add("completed"));
        _host.Loop.Turn(0.5);
        first.Kill();
        second.Complete();
        Assert.Equal((5, 10), (killed, completed));
        Assert.Equal(["completed"], _calls);
        second.Complete();
        _host.Loop.Turn(5);
        Assert.Equal((5, 10), (killed, completed));
        Assert.Single(_calls);
    }

    [Fact]
    public void A_movement_ends_with_its_owner_and_its_end_may_start_the_next_one()
    {
        UiNode gone = new(), node = new();
        gone.MoveYTo(100, 1).OnEnd(() => _calls.Add("gone"));
        node.MoveYTo(100, 1).OnEnd(() => node.MoveYTo(0, 1).OnEnd(() => _calls.Add("back")));
        gone.Destroy();
        _host.Loop.Turn(1);
        Assert.Equal(100, node.Position.Y);
        _host.Loop.Turn(1);
        Assert.Equal((0, 0), (node.Position.Y, gone.Position.Y));
        Assert.Equal(["back"], _calls);
    }

    [Fact]
    public void Every_ease_leads_from_its_start_to_its_end()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 3);
            Assert.Equal(1, ease.At(1), 3);
        }
    }
}
